import { isBinaryCell } from "../../../../shared/binary-cell";
import type { Column, Row } from "../../../../shared/contract/tables";

/** The most characters that a cell shows. */
const CELL_MOST = 80;

type CellView = {
  text: string;
  look: "null" | "yes" | "no" | "number" | "json" | "binary" | "text";
  /** The whole text where the cell shows only its beginning. */
  full?: string;
};

/** How a value stands in the table. The kind is not known while the table is not described. */
export function cellView(value: unknown, kind?: Column["kind"]): CellView {
  if (value === null || value === undefined) return { text: "NULL", look: "null" };
  const isYesNo = kind === "yes-no" && (value === 0 || value === 1);
  if (typeof value === "boolean" || isYesNo) {
    return value ? { text: "✓", look: "yes" } : { text: "✗", look: "no" };
  }
  const text = asText(value);
  const look = lookOf(value, kind);
  return text.length > CELL_MOST
    ? { text: `${text.slice(0, CELL_MOST - 1)}…`, look, full: text }
    : { text, look };
}

function lookOf(value: unknown, kind?: Column["kind"]): CellView["look"] {
  if (isBinaryCell(value)) return "binary";
  if (typeof value === "number" || kind === "number") return "number";
  return typeof value === "object" || kind === "json" ? "json" : "text";
}

/** A structured value as compact JSON, anything else as its own text. */
export function asText(value: unknown): string {
  return typeof value === "object" ? JSON.stringify(value) : String(value);
}

/** Every column of the rows, in the order first met. */
export function columnsOf(rows: readonly Row[]): string[] {
  return [...new Set(rows.flatMap((row) => Object.keys(row)))];
}
