import type { Column, Row } from "../../../../shared/contract/tables";
import { cellView } from "./cell-view";

export const MIN_WIDTH = 72;
/** Enough for "id" and the mark of a key, which comes a moment later and would push all others. */
const LEAST_UNASKED = 90;
const MOST_UNASKED = 360;
const CELL_PADDING = 26;
/** The marks before a heading's name and the arrow after it. */
const HEADING_MARKS = 56;
const KEY_MARK = 19;
/** More would take long, and the first rows are those that are looked at. */
const ROWS_TO_MEASURE = 50;

/** A column as the grid draws it. Its kind is not known while the table is not described. */
export type GridColumn = Pick<Column, "name" | "key"> & { kind?: Column["kind"] };

/** The width of a column that nobody has dragged: what its first rows and its heading need. */
export function widthOfContent({ name, kind, key }: GridColumn, rows: readonly Row[]): number {
  const texts = rows.slice(0, ROWS_TO_MEASURE).map((row) => cellView(row[name], kind).text);
  const cells = widestOf(texts, "12.5px", "--font-code") + CELL_PADDING;
  const marks = HEADING_MARKS + (key ? KEY_MARK : 0);
  const heading = widestOf([name], "600 12.5px", "--font") + marks;
  return Math.ceil(Math.max(LEAST_UNASKED, heading, Math.min(MOST_UNASKED, cells)));
}

const canvas = document.createElement("canvas").getContext("2d");

function widestOf(
  texts: readonly string[],
  size: string,
  family: "--font" | "--font-code",
): number {
  if (!canvas) return 0;
  const root = getComputedStyle(document.documentElement);
  canvas.font = `${size} ${root.getPropertyValue(family)}`;
  return Math.max(0, ...texts.map((text) => canvas.measureText(text).width));
}
