import { getLanguage } from "../../../shared/texts/lookup";

const MOST_CHARACTERS = 200;
const TECHNICAL = /[{}[\]<>`\\\r\n]|\/[\w.-]|\b(?:os error|ENOENT|EACCES|EPERM|errno)\b/i;

/** Whether words of Railway or its tool can stand before the owner. */
export function looksPlain(words: string): boolean {
  return words.length <= MOST_CHARACTERS && !TECHNICAL.test(words);
}

/** Null for what the owner would not understand, be it for its language. */
export function plainEnglish(words: string): string | null {
  return getLanguage() === "en" && looksPlain(words) ? words : null;
}
