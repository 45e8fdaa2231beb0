import { memo } from "react";
import type { Row } from "../../../../shared/contract/tables";
import { t } from "../../../../shared/texts/lookup";
import { cellView } from "./cell-view";
import styles from "./grid-row.module.css";
import type { SizedColumn } from "./use-sized-columns";

/** A column in sight, with its place among all that are shown. */
export type DrawnColumn = SizedColumn & { place: number; left: number };

type Props = {
  row: Row;
  /** Counted from 1. */
  place: number;
  top: number;
  columns: readonly DrawnColumn[];
  isOpen: boolean;
  /** The column on which the keyboard is, or null. */
  at: number | null;
};

export const GridRow = memo(function GridRow({ row, place, top, columns, isOpen, at }: Props) {
  const isAt = (column: number) => (at === column ? 0 : -1);
  return (
    <tr aria-rowindex={place + 1} aria-selected={isOpen} className={styles.row} style={{ top }}>
      <td aria-colindex={1} className={styles.place}>
        <button
          type="button"
          tabIndex={isAt(0)}
          aria-label={t("components.table.openRow", { number: place })}
        >
          {place}
        </button>
      </td>
      {columns.map(({ name, kind, place: column, left, width }) => {
        const { text, look, full } = cellView(row[name], kind);
        return (
          <td
            key={name}
            aria-colindex={column + 1}
            tabIndex={isAt(column)}
            className={`${styles.cell} ${styles[look] ?? ""}`}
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
