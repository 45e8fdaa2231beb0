/*
 * Names new sessions by reading the numbers back out of the titles a project already has, so no
 * counter is stored. Titles keep the language they were made in, which is why they are compared
 * with the texts of all languages, while the new title comes from the current one.
 */
import { type TextKey, textsIn } from "../../../shared/texts/catalogue";
import { LANGS } from "../../../shared/texts/languages";
import { t } from "../../../shared/texts/lookup";
import type { WindowSession } from "./session-store";

type Titled = Pick<WindowSession, "projectId" | "title">;

/** The number in a title made from a numbered text, whichever language the window spoke then. */
function numberIn(title: string, key: TextKey): number | null {
  for (const lang of LANGS) {
    const text = textsIn(lang)[key];
    if (typeof text !== "string") continue;
    // A text without the placeholder splits into one part, leaves "after" undefined and is
    // skipped.
    const [before = "", after] = text.split("{number}");
    if (after === undefined || !title.startsWith(before) || !title.endsWith(after)) continue;
    const digits = title.slice(before.length, title.length - after.length);
    if (/^[0-9]+$/.test(digits)) return Number(digits);
  }
  return null;
}

export function nextSessionTitle(sessions: Titled[], projectId: string): string {
  const numbers = sessions
    .filter((session) => session.projectId === projectId)
    .map(({ title }) => numberIn(title, "components.session.numbered") ?? 0);
  // The 0 covers a project without numbered titles, where Math.max() alone would give -Infinity.
  return t("components.session.numbered", { number: Math.max(0, ...numbers) + 1 });
}

/** For a session that runs the project's app. */
export function nextAppTitle(sessions: Titled[], projectId: string): string {
  // The plain title counts as 1, so the second app gets number 2; titles of other kinds count as
  // 0.
  const numbers = sessions
    .filter((session) => session.projectId === projectId)
    .map(({ title }) =>
      isAppTitle(title) ? 1 : (numberIn(title, "components.session.appNumbered") ?? 0),
    );
  const highest = Math.max(0, ...numbers);
  return highest === 0
    ? t("components.common.yourApp")
    : t("components.session.appNumbered", { number: highest + 1 });
}

function isAppTitle(title: string): boolean {
  return LANGS.some((lang) => textsIn(lang)["components.common.yourApp"] === title);
}
