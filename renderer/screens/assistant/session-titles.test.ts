/*
 * Checks that new titles count on from the highest number in the same project, even when older
 * titles were made in another language.
 */
import { afterEach, expect, test } from "vitest";
import type { Lang } from "../../../shared/texts/languages";
import { setLanguage } from "../../../shared/texts/lookup";
import { nextAppTitle, nextSessionTitle } from "./session-titles";

// The language is shared by the whole module, so a case that sets "ja" or "de" would otherwise
// reach into later tests.
afterEach(() => setLanguage("en"));

const titled = (...titles: string[]) => titles.map((title) => ({ projectId: "shop", title }));

// Gaps stay open: 1 and 3 lead to 4. "Session 2b" leaves "2b", which is not all digits and counts
// as 0.
test.each<{ before: string[]; lang: Lang; next: string }>([
  { before: [], lang: "en", next: "Session 1" },
  { before: ["Session 1", "Session 3"], lang: "en", next: "Session 4" },
  { before: ["Sitzung 2", "Sessão 5"], lang: "ja", next: "セッション 6" },
  { before: ["Session 2b", "Setting up"], lang: "en", next: "Session 1" },
])("after $before comes $next", ({ before, lang, next }) => {
  setLanguage(lang);
  const elsewhere = { projectId: "bakery", title: "Session 9" };
  expect(nextSessionTitle([elsewhere, ...titled(...before)], "shop")).toBe(next);
});

test.each<{ before: string[]; lang: Lang; next: string }>([
  { before: ["Session 7"], lang: "en", next: "Your app" },
  { before: ["Your app"], lang: "de", next: "Ihre App 2" },
  { before: ["Ihre App", "Your app 2"], lang: "en", next: "Your app 3" },
])("an app after $before is called $next", ({ before, lang, next }) => {
  setLanguage(lang);
  expect(nextAppTitle(titled(...before), "shop")).toBe(next);
});
