/*
 * Draws one column heading: the marks for its kind and key, a button that sorts, and a handle that
 * changes the width. It keeps no state; sorting and widths are reported to the grid through
 * callbacks.
 */
import type { Ordering } from "../../../../shared/contract/tables";
import { t } from "../../../../shared/texts/lookup";
import { Icon } from "../../../widgets/icon";
import { KIND_MARK, kindWord } from "./column-kind";
import styles from "./grid-heading.module.css";
import { ResizeHandle } from "./resize-handle";
import { describeSort } from "./sorting";
import type { DrawnColumn } from "./use-cells-in-sight";

type Props = {
  column: DrawnColumn;
  /** Of the order, while the rows are in that of this column. */
  direction: Ordering["direction"] | undefined;
  /** The keyboard is on this heading. */
  isAt: boolean;
  onSort: () => void;
  /**
   * Gets the whole new width, not the difference.
   */
  onWidth: (width: number) => void;
};

export function GridHeading({ column, direction, isAt, onSort, onWidth }: Props) {
  // The place counts from 1 and the row numbers take the first grid column, so the first data
  // column has aria-colindex 2. cellAround and controlIn rely on this offset. controlIn also
  // focuses the first button it finds, so the sort button must stay first.
  const { name, kind, key, place, left, width } = column;
  const says = describeSort(direction, name);
  return (
    <th
      aria-colindex={place + 1}
      aria-label={name}
      aria-sort={direction && (direction === "asc" ? "ascending" : "descending")}
      data-kind={kind}
      className={styles.heading}
      style={{ left, width }}
    >
      {kind && (
        <span role="img" aria-label={kindWord(kind)} title={kindWord(kind)} className={styles.kind}>
          {KIND_MARK[kind]}
        </span>
      )}
      {key && (
        <span
          role="img"
          aria-label={t("components.table.keyHint")}
          title={t("components.table.keyHint")}
        >
          <Icon name="key" size={13} />
        </span>
      )}
      <button
        type="button"
        className={styles.sort}
        tabIndex={isAt ? 0 : -1}
        aria-label={says}
        title={says}
        onClick={onSort}
      >
        <span>{name}</span>
        {direction && <em>{direction === "asc" ? "↑" : "↓"}</em>}
      </button>
      <ResizeHandle column={name} width={width} onWidth={onWidth} isReachable={isAt} />
    </th>
  );
}
