import type { PatternReport } from "../../../shared/contract/pattern";
import { oneLine } from "../../../shared/one-line";
import { t } from "../../../shared/texts/lookup";

const ADAPT_SKILL = ".korvel/skills/follow-the-korvel-pattern.md";
const MOST_SAID = 1500;
const STACKS = { node: "Node", python: "Python", unknown: null };

/** Has the assistant mend all that keeps the app from following the pattern. */
export function adaptRequest({ stack, parts }: PatternReport): string {
  const name = STACKS[stack];
  const opening = name
    ? t("screens-more.request.adaptStack", { stack: name, recipe: name, skill: ADAPT_SKILL })
    : t("screens-more.request.adaptAny", { skill: ADAPT_SKILL });
  // One may mend several parts.
  const fixes = new Set(parts.filter(({ ok }) => !ok).map(({ fix }) => fix));
  const list = [...fixes].map((fix, index) => `(${index + 1}) ${fix}`).join(" ");
  const found = list && t("screens-more.request.adaptFound", { list });
  return oneLine([opening, found, t("screens-more.request.adaptRules")].join(" "));
}

/** Has the assistant find out why the app could not be checked. */
export function checkFailedRequest(message: string): string {
  const said = oneLine(message).trim().slice(0, MOST_SAID) || t("screens-more.pattern.saidNothing");
  return oneLine(t("screens-more.request.checkFailed", { said, skill: ADAPT_SKILL }));
}
