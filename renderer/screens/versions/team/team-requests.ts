import type { MergeConflict, TeamFailure } from "../../../../shared/contract/team";
import { oneLine } from "../../../../shared/one-line";
import { withoutSecrets } from "../../../../shared/redaction";
import { shorten } from "../../../../shared/shorten";
import { joinNames, listNames, t } from "../../../../shared/texts/lookup";

/** With one that is longer the assistant does not start. */
const LONGEST_QUOTE = 8000;
const TEAM_SKILL = ".korvel/skills/work-with-your-team.md";

type Sides = { theirs: readonly string[]; mine: readonly string[] };

/** Has the assistant settle the merge that is going on, with the titles of what each side saved. */
export function conflictRequest(conflict: MergeConflict, { theirs, mine }: Sides): string {
  const { files, from, person, into } = conflict;
  const words = {
    from,
    into,
    person,
    them: person,
    files: shorten(listNames(files), LONGEST_QUOTE),
    mine: titles(mine),
    theirs: titles(theirs),
  };
  return oneLine(
    from === into
      ? t("screens-more.request.conflictLatest", words)
      : t("screens-more.request.conflictBranch", words),
  );
}

/** Has the assistant do what a reviewer asked for. */
export function changeRequest(branch: string, by: string, said: string): string {
  return oneLine(t("screens-more.request.change", { branch, by, said: quotable(said) }));
}

/** Has the assistant fill the open dialog for a pull request. */
export function prDraftRequest(branch: string): string {
  return oneLine(t("screens-more.request.prDraft", { branch }));
}

export type FailureToFix = Pick<TeamFailure, "action" | "why" | "detail">;

/** Has the assistant find out why something with the team did not work. */
export function fixRequest({ action, why, detail }: FailureToFix, branch: string): string {
  const words = {
    action: actionInWords(action, branch),
    why: quotable(withoutSecrets(why, [])),
    detail: quotable(withoutSecrets(detail, [])),
    skill: TEAM_SKILL,
  };
  return oneLine(t("screens-more.request.fix", words));
}

function actionInWords(action: TeamFailure["action"], branch: string): string {
  const on = branch !== "";
  switch (action) {
    case "sync":
      return on
        ? t("screens-more.request.fixAction.syncOn", { branch })
        : t("screens-more.request.fixAction.sync");
    case "put-on-github":
      return t("screens-more.request.fixAction.putOnGitHub");
    case "new-branch":
      return t("screens-more.request.fixAction.newBranch");
    case "switch":
      return t("screens-more.request.fixAction.switch");
    case "move-to-branch":
      return on
        ? t("screens-more.request.fixAction.moveOn", { branch })
        : t("screens-more.request.fixAction.move");
    case "create-pr":
      return on
        ? t("screens-more.request.fixAction.createPrOn", { branch })
        : t("screens-more.request.fixAction.createPr");
    case "merge-pr":
      return on
        ? t("screens-more.request.fixAction.mergePrOn", { branch })
        : t("screens-more.request.fixAction.mergePr");
    case "finish-merge":
      return on
        ? t("screens-more.request.fixAction.finishMergeOn", { branch })
        : t("screens-more.request.fixAction.finishMerge");
    case "abort-merge":
      return on
        ? t("screens-more.request.fixAction.abortMergeOn", { branch })
        : t("screens-more.request.fixAction.abortMerge");
    case "open-from-github":
      return t("screens-more.request.fixAction.openFromGitHub");
  }
}

/** In the quotes around it, its own would end it. */
function quotable(words: string): string {
  return shorten(words.replaceAll('"', "'"), LONGEST_QUOTE);
}

function titles(all: readonly string[]): string {
  if (all.length === 0) return t("screens-more.pattern.saidNothing");
  return joinNames(all.map((title) => `"${quotable(title)}"`));
}
