/*
 * Draws the rows of an answer as a table that can be scrolled. The columns are gathered from the
 * rows themselves, and their classes are worked out once in the same order, so that a heading and
 * the cells below it find theirs by the same place. As it is wrapped in memo, it is passed over
 * when its parent draws again with the same array of rows.
 */
import { memo } from "react";
import type { Row } from "../../../../shared/contract/tables";
import { MAX_CELL_LENGTH } from "../../../../shared/data-limits";
import { t } from "../../../../shared/texts/lookup";
import { asText, columnsOf } from "../grid/cell-view";
import styles from "./data-table.module.css";

/** What an instruction has answered. */
export const DataTable = memo(function DataTable({ rows }: { rows: readonly Row[] }) {
  const columns = columnsOf(rows);
  // A single null or text takes the number style from the whole column: 1, 2 and null do not make
  // a column of numbers.
  const isNumber = (column: string) => rows.every((row) => typeof row[column] === "number");
  const classes = columns.map((column) => (isNumber(column) ? styles.number : undefined));
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: only the keyboard can scroll it otherwise.
    <div className={styles.scroller} tabIndex={0}>
      <table className={styles.table}>
        <thead>
          <tr>
            {columns.map((column, place) => (
              <th key={column} className={classes[place]}>
                {column}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {rows.map((row, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: nothing else tells one row from another.
            <tr key={index}>
              {columns.map((column, place) => (
                <td key={column} className={classes[place]}>
                  {formatCell(row[column])}
                </td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
});

function formatCell(value: unknown): string {
  if (value === null || value === undefined) return "—";
  if (typeof value === "boolean") return value ? t("panes.cell.yes") : t("panes.cell.no");
  const text = asText(value);
  // One letter less is kept to make room for the ellipsis, so a shortened text is exactly
  // MAX_CELL_LENGTH long.
  return text.length > MAX_CELL_LENGTH ? `${text.slice(0, MAX_CELL_LENGTH - 1)}…` : text;
}
