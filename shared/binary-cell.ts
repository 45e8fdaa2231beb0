import { textsIn } from "./texts/catalogue";
import { LANGS } from "./texts/languages";
import { formatNumber, t } from "./texts/lookup";

/** The sentence that stands in a row for bytes. */
export function binaryCell(bytes: number): string {
  return t("main.db.binaryData", { bytes: formatNumber(bytes) });
}

/** Written back, the sentence would replace the bytes. It may be in the language before this one. */
export function isBinaryCell(value: unknown): boolean {
  if (typeof value !== "string") return false;
  return LANGS.some((lang) => {
    const [before = "", after = ""] = String(textsIn(lang)["main.db.binaryData"]).split("{bytes}");
    const isFramed = value.startsWith(before) && value.endsWith(after);
    return isFramed && /^[\d\s.,]+$/.test(value.slice(before.length, -after.length));
  });
}
