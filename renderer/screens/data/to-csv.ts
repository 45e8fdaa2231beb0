import type { Column, Row } from "../../../shared/contract/tables";
import { asText } from "./grid/cell-view";

/** The kind is not known while the table is not described. */
type ShownColumn = Pick<Column, "name"> & Partial<Pick<Column, "kind">>;

/** Rows for a spreadsheet. Lines end as the format's standard has it. */
export function toCsv(rows: readonly Row[], columns: readonly ShownColumn[]): string {
  const head = columns.map(({ name }) => csvField(name));
  const lines = rows.map((row) => columns.map(({ name, kind }) => csvField(row[name], kind)));
  return [head, ...lines].map((fields) => `${fields.join()}\r\n`).join("");
}

const NEGATIVE_NUMBER = /^-\d+(?:\.\d+)?$/;

function csvField(value: unknown, kind?: Column["kind"]): string {
  if (value === null || value === undefined) return "";
  const text = asText(value);
  // Exact numbers come as text.
  const isExact = kind === "number" && NEGATIVE_NUMBER.test(text);
  const isNumber = typeof value === "number" || isExact;
  // A spreadsheet would run it as a formula.
  const safe = !isNumber && /^[=+\-@]/.test(text) ? `'${text}` : text;
  return /[",\r\n]/.test(safe) ? `"${safe.replaceAll('"', '""')}"` : safe;
}
