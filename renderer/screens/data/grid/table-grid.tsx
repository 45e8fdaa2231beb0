import {
  type KeyboardEvent,
  type MouseEvent,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { flushSync } from "react-dom";
import type { Ordering, Row } from "../../../../shared/contract/tables";
import { t } from "../../../../shared/texts/lookup";
import { Unseen } from "../../../widgets/unseen";
import type { GridColumn } from "./column-widths";
import { type Cell, cellAround, controlIn, moveBy } from "./grid-cell";
import { GridHeading } from "./grid-heading";
import { GridRow } from "./grid-row";
import { nextSort } from "./sorting";
import styles from "./table-grid.module.css";
import { ROW_HEIGHT, useCellsInSight } from "./use-cells-in-sight";
import { useSizedColumns } from "./use-sized-columns";

const NEARLY_AT_THE_END = 120;

type Props = {
  label: string;
  rows: readonly Row[];
  columns: readonly GridColumn[];
  /** How many rows there are, read or not. */
  total: number;
  sort: Ordering | null;
  onSort: (sort: Ordering) => void;
  /** The place of the row whose panel is open, or -1. */
  openRow: number;
  onOpenRow: (place: number) => void;
  /** What the rows answer. Until the answer to a new question is there, the rows are outdated. */
  question: string;
  isOutdated: boolean;
  /** Absent while there is nothing more to read, or something is being read. */
  onNearEnd: (() => void) | undefined;
  /** Stands below the last row. */
  children?: ReactNode;
};

/** The rows of a table, of which only the cells in sight are drawn. Arrow keys go from cell to cell. */
export function TableGrid({ rows, columns, onNearEnd, question, ...props }: Props) {
  const { sort, openRow, onOpenRow } = props;
  const scroller = useRef<HTMLDivElement>(null);
  const { sized, setWidth } = useSizedColumns(columns, rows);
  const [cell, setCell] = useState<Cell>({ row: 1, column: 0 });
  const last = { row: rows.length, column: columns.length };
  const at = { row: Math.min(cell.row, last.row), column: Math.min(cell.column, last.column) };
  const { drawnRows, drawnColumns, size, bringIntoSight } = useCellsInSight({
    scroller,
    rows: rows.length,
    columns: sized,
    at,
  });

  function askForMore() {
    const box = scroller.current;
    if (!box) return;
    const isNearEnd = box.scrollTop + box.clientHeight >= box.scrollHeight - NEARLY_AT_THE_END;
    if (isNearEnd) onNearEnd?.();
  }
  // The rows may not fill the box, or the owner may have come to their end while they were read.
  const canAsk = onNearEnd !== undefined;
  const goOn = useEffectEvent(askForMore);
  useEffect(() => {
    if (canAsk) goOn();
  }, [canAsk]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new question begins at the top.
  useLayoutEffect(() => {
    scroller.current?.scrollTo({ top: 0 });
  }, [question]);

  function press({ target }: MouseEvent) {
    if (!(target instanceof Element)) return;
    const selection = getSelection();
    const isSelecting = selection?.isCollapsed === false && target.contains(selection.anchorNode);
    const { row } = cellAround(target);
    if (row > 0 && !isSelecting) onOpenRow(row - 1);
  }

  function moveByKey(event: KeyboardEvent<HTMLElement>) {
    // Buttons hear of these by themselves.
    const isOnCell = event.target instanceof HTMLTableCellElement;
    if (isOnCell && at.row > 0 && (event.key === "Enter" || event.key === " ")) {
      event.preventDefault();
      onOpenRow(at.row - 1);
      return;
    }
    if (openRow >= 0 && event.key === "Escape") {
      onOpenRow(openRow);
      return;
    }
    const page = Math.floor((scroller.current?.clientHeight ?? 0) / ROW_HEIGHT) - 2;
    const next = moveBy(event, at, { last, page });
    if (!next) return;
    event.preventDefault();
    const grid = event.currentTarget;
    // It is drawn now, wherever it is.
    flushSync(() => setCell(next));
    controlIn(grid, next)?.focus({ preventScroll: true });
    bringIntoSight(next);
  }

  return (
    <div ref={scroller} className={styles.scroller} onScroll={askForMore}>
      <table
        // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: the keys move in it.
        role="grid"
        aria-label={props.label}
        aria-rowcount={props.total + 1}
        aria-colcount={columns.length + 1}
        aria-busy={props.isOutdated}
        className={styles.grid}
        style={size}
        onClick={press}
        onKeyDown={moveByKey}
        onFocus={({ target }) => setCell(cellAround(target))}
      >
        <thead className={styles.headings}>
          <tr aria-rowindex={1}>
            <th
              aria-colindex={1}
              tabIndex={at.row === 0 && at.column === 0 ? 0 : -1}
              className={styles.corner}
            >
              <Unseen>{t("components.table.row")}</Unseen>
            </th>
            {drawnColumns.map((column) => (
              <GridHeading
                key={column.name}
                column={column}
                direction={sort?.column === column.name ? sort.direction : undefined}
                isAt={at.row === 0 && at.column === column.place}
                onSort={() => props.onSort(nextSort(sort, column.name))}
                onWidth={(width) => setWidth(column.name, width)}
              />
            ))}
          </tr>
        </thead>
        <tbody>
          {drawnRows.map(({ index, start }) => {
            const row = rows[index];
            return (
              row && (
                <GridRow
                  key={index}
                  row={row}
                  place={index + 1}
                  label={t("components.table.openRow", { number: index + 1 })}
                  top={start}
                  columns={drawnColumns}
                  isOpen={index === openRow}
                  at={at.row === index + 1 ? at.column : null}
                />
              )
            );
          })}
        </tbody>
      </table>
      {props.children}
    </div>
  );
}
