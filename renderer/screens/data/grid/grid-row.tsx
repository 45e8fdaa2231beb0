/*
 * Draws one row of the grid: a button with its number, then a cell for each drawn column. It has
 * no click handler, as the grid finds the row from aria-rowindex.
 */
import { memo } from "react";
import type { Row } from "../../../../shared/contract/tables";
import { cellView } from "./cell-view";
import styles from "./grid-row.module.css";
import type { DrawnColumn } from "./use-cells-in-sight";

type Props = {
  row: Row;
  /** Counted from 1. */
  place: number;
  label: string;
  /**
   * In pixels, with the headings' height included: the first row starts at 34.
   */
  top: number;
  columns: readonly DrawnColumn[];
  isOpen: boolean;
  /** The column on which the keyboard is, or null. */
  at: number | null;
};

/**
 * memo skips a row whose props are all identical, so columns must remain the same array between
 * renders.
 */
export const GridRow = memo(function GridRow({
  row,
  place,
  label,
  top,
  columns,
  isOpen,
  at,
}: Props) {
  // With at 2, column 2 gets 0 and the others -1. Null matches no column, so Tab skips the whole
  // row.
  const isAt = (column: number) => (at === column ? 0 : -1);
  return (
    <tr aria-rowindex={place + 1} aria-selected={isOpen} className={styles.row} style={{ top }}>
      <td aria-colindex={1} className={styles.place}>
        <button type="button" tabIndex={isAt(0)} aria-label={label}>
          {place}
        </button>
      </td>
      {columns.map(({ name, kind, key, place: column, left, width }) => {
        const { text, look, full } = cellView(row[name], kind);
        return (
          <td
            key={name}
            aria-colindex={column + 1}
            tabIndex={isAt(column)}
            className={`${styles.cell} ${styles[look] ?? ""} ${key ? styles.key : ""}`}
            style={{ left, width }}
            title={full}
          >
            {text}
          </td>
        );
      })}
    </tr>
  );
});
