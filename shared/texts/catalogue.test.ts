/*
 * Compares every translation with English, area by area, for keys, their order and placeholders,
 * then checks in all languages the few texts whose marks must occur an exact number of times.
 */
import { expect, test } from "vitest";
import { AREAS, type TextKey, textsIn } from "./catalogue";
import type { Entry } from "./entry";
import { LANGS, type Lang } from "./languages";

const translations = LANGS.filter((lang) => lang !== "en");

/**
 * Joins all forms of an entry and names each placeholder once, so a translation may have other
 * forms or repeat one. A missing entry gives an empty list.
 */
function placeholders(entry: Entry | undefined): string[] {
  const forms = typeof entry === "string" ? [entry] : Object.values(entry ?? {});
  return [...new Set(forms.join(" ").match(/\{\w+\}/g))];
}

/**
 * An entry with several forms gives "", so a count on it is 0 and fails below.
 */
function text(lang: Lang, key: TextKey): string {
  const entry = textsIn(lang)[key];
  return typeof entry === "string" ? entry : "";
}

test.each(translations)(
  "%s holds the English keys in their order, with their placeholders",
  (lang) => {
    for (const area of AREAS) {
      expect(Object.keys(area[lang]())).toEqual(Object.keys(area.en));
      for (const [key, entry] of Object.entries<Entry>(area.en)) {
        const translated = placeholders(textsIn(lang)[key]);
        // The key stands first only so that a failure shows which text is wrong.
        expect([key, ...translated.sort()]).toEqual([key, ...placeholders(entry).sort()]);
      }
    }
  },
);

test.each(LANGS)("%s keeps the forms that the code takes apart again", (lang) => {
  const times = (key: TextKey, part: string) => text(lang, key).split(part).length - 1;
  // Eleven bars part twelve months.
  expect({
    numbered: times("components.session.numbered", "{number}"),
    appNumbered: times("components.session.appNumbered", "{number}"),
    open: times("home.wizard.device.enter", "{open}"),
    files: times("screens-more.files.changed", "{files}"),
    betweenMonths: times("screens-main.versions.months", "|"),
  }).toEqual({ numbered: 1, appNumbered: 1, open: 1, files: 1, betweenMonths: 11 });

  const [numbered, appNumbered] = (["numbered", "appNumbered"] as const).map(
    (name) => text(lang, `components.session.${name}`).split("{number}")[0],
  );
  // What stands before the number must tell the two kinds apart.
  expect(numbered).not.toBe(appNumbered);
});
