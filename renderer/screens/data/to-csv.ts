import type { Row } from "../../../shared/contract/tables";
import { asText } from "./grid/cell-view";

/** Rows for a spreadsheet. Lines end as the format's standard has it. */
export function toCsv(rows: readonly Row[], columns: readonly string[]): string {
  const lines = [columns, ...rows.map((row) => columns.map((column) => row[column]))];
  return lines.map((fields) => `${fields.map(csvField).join()}\r\n`).join("");
}

/** Exact numbers come as text. */
const NEGATIVE_NUMBER = /^-\d+(?:\.\d+)?$/;

function csvField(value: unknown): string {
  if (value === null || value === undefined) return "";
  const text = asText(value);
  const isNumber = typeof value === "number" || NEGATIVE_NUMBER.test(text);
  // A spreadsheet would run it as a formula.
  const safe = !isNumber && /^[=+\-@]/.test(text) ? `'${text}` : text;
  return /[",\r\n]/.test(safe) ? `"${safe.replaceAll('"', '""')}"` : safe;
}
