import { isBinaryCell } from "../../../../shared/binary-cell";
import { LONGEST_FIELD } from "../../../../shared/data-limits";
import { losesNumbers } from "../../../../shared/json-numbers";

/** A value to read in full. JSON stands on lines of its own, also where it is kept as text. */
export function fullValue(value: unknown): string {
  if (value === null || value === undefined) return "NULL";
  const text = ownText(value);
  const [first, last] = [text.trimStart().at(0), text.trimEnd().at(-1)];
  const isLikeJson = (first === "{" && last === "}") || (first === "[" && last === "]");
  if (typeof value !== "string" || !isLikeJson || losesNumbers(text)) return text;
  try {
    return JSON.stringify(JSON.parse(text), null, 2);
  } catch {
    return text;
  }
}

/** A value as it is copied and as editing it begins. */
export function ownText(value: unknown): string {
  if (value === null || value === undefined) return "";
  return typeof value === "object" ? JSON.stringify(value, null, 2) : String(value);
}

/** What has come only in part, or as words about it, would be lost with the first save. */
export function isWhole(value: unknown): boolean {
  return !isBinaryCell(value) && !(typeof value === "string" && value.length > LONGEST_FIELD);
}
