/*
 * Writes byte cells in each language, then checks that they're recognised whichever language is
 * current.
 */
import { afterEach, expect, test } from "vitest";
import { binaryCell, isBinaryCell } from "./binary-cell";
import { LANGS } from "./texts/languages";
import { setLanguage } from "./texts/lookup";

// The current language outlives a test, so it's put back.
afterEach(() => setLanguage("en"));

test("bytes are told from text in every language, also after the language has changed", () => {
  const cells = LANGS.flatMap((language) => {
    setLanguage(language);
    return [binaryCell(7), binaryCell(1_234_567)];
  });
  for (const language of LANGS) {
    setLanguage(language);
    expect(cells.filter((cell) => !isBinaryCell(cell))).toEqual([]);
  }
  // These lack a number between the sentence's two halves or aren't text at all, so they count as
  // ordinary values.
  const texts = ["", "(binary data)", "(binary data, many bytes)", 7, null];
  expect(texts.filter(isBinaryCell)).toEqual([]);
});
