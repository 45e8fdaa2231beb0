import { defaultRangeExtractor, type Range, useVirtualizer } from "@tanstack/react-virtual";
import {
  type KeyboardEvent,
  type ReactNode,
  type SyntheticEvent,
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from "react";
import { flushSync } from "react-dom";
import type { Ordering, Row } from "../../../../shared/contract/tables";
import { t } from "../../../../shared/texts/lookup";
import { Unseen } from "../../../widgets/unseen";
import type { GridColumn } from "./column-widths";
import { GridHeading } from "./grid-heading";
import { type DrawnColumn, GridRow } from "./grid-row";
import { type Cell, moveBy } from "./move-by";
import { nextSort } from "./sorting";
import styles from "./table-grid.module.css";
import { useSizedColumns } from "./use-sized-columns";

/** As the styles have it. */
const ROW_HEIGHT = 34;
const NUMBER_WIDTH = 48;
const NEARLY_AT_THE_END = 120;

type Props = {
  label: string;
  rows: readonly Row[];
  columns: readonly GridColumn[];
  /** How many rows there are beyond those read, too. */
  total: number;
  sort: Ordering | null;
  onSort: (sort: Ordering) => void;
  /** The place of the row whose panel is open, or -1. */
  openRow: number;
  onOpenRow: (place: number) => void;
  /** The rows are those of an earlier question, until the answer to this one is there. */
  question: string;
  isOutdated: boolean;
  onNearEnd: () => void;
  /** Stands below the last row. */
  children?: ReactNode;
};

/**
 * The rows of a table. Only the cells in sight are drawn. The keyboard moves from cell to cell, and
 * the cell that it is on stays drawn wherever the table is scrolled.
 */
export function TableGrid({ rows, columns, onNearEnd, question, ...props }: Props) {
  const { sort, openRow, onOpenRow } = props;
  const scroller = useRef<HTMLDivElement>(null);
  const { sized, setWidth } = useSizedColumns(columns, rows);
  const [cell, setCell] = useState<Cell>({ row: 1, column: 0 });
  const at = {
    row: Math.min(cell.row, rows.length),
    column: Math.min(cell.column, columns.length),
  };

  const vertical = useVirtualizer({
    count: rows.length,
    getScrollElement: () => scroller.current,
    estimateSize: () => ROW_HEIGHT,
    rangeExtractor: useCallback((range: Range) => withPlace(range, at.row - 1), [at.row]),
    paddingStart: ROW_HEIGHT,
    scrollPaddingStart: ROW_HEIGHT,
    overscan: 5,
  });
  const horizontal = useVirtualizer({
    horizontal: true,
    count: columns.length,
    getScrollElement: () => scroller.current,
    estimateSize: (index) => sized[index]?.width ?? 0,
    // With another function it asks for all widths again.
    getItemKey: useCallback((index: number) => sized[index]?.name ?? index, [sized]),
    rangeExtractor: useCallback((range: Range) => withPlace(range, at.column - 1), [at.column]),
    paddingStart: NUMBER_WIDTH,
    scrollPaddingStart: NUMBER_WIDTH,
    overscan: 1,
  });
  const inSight = horizontal.getVirtualItems();
  const drawn = useMemo(
    () =>
      inSight.flatMap(({ index, start }): DrawnColumn[] => {
        const column = sized[index];
        return column ? [{ ...column, place: index + 1, left: start }] : [];
      }),
    [inSight, sized],
  );

  function askForMore() {
    const box = scroller.current;
    if (!box) return;
    const isNearEnd = box.scrollTop + box.clientHeight >= box.scrollHeight - NEARLY_AT_THE_END;
    if (isNearEnd) onNearEnd();
  }
  const fillBox = useEffectEvent(askForMore);
  useEffect(() => {
    if (rows.length > 0) fillBox();
  }, [rows.length]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new question begins at the top.
  useLayoutEffect(() => {
    scroller.current?.scrollTo({ top: 0 });
  }, [question]);

  function openFrom({ target }: SyntheticEvent) {
    const { row } = placeOf(target);
    // Selecting a text is no press.
    if (row > 0 && getSelection()?.isCollapsed !== false) onOpenRow(row - 1);
  }

  function moveByKey(event: KeyboardEvent<HTMLElement>) {
    const isOnCell = event.target instanceof HTMLTableCellElement;
    if (isOnCell && (event.key === "Enter" || event.key === " ")) {
      event.preventDefault();
      openFrom(event);
      return;
    }
    const page = Math.floor((scroller.current?.clientHeight ?? 0) / ROW_HEIGHT) - 2;
    const last = { row: rows.length, column: columns.length };
    const next = moveBy(event, at, { last, page });
    if (!next) return;
    event.preventDefault();
    const grid = event.currentTarget;
    flushSync(() => setCell(next));
    controlIn(grid, next)?.focus({ preventScroll: true });
    if (next.row > 0) vertical.scrollToIndex(next.row - 1);
    if (next.column > 0) horizontal.scrollToIndex(next.column - 1);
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
        style={{ width: horizontal.getTotalSize(), height: vertical.getTotalSize() }}
        onClick={openFrom}
        onKeyDown={moveByKey}
        onFocus={({ target }) => setCell(placeOf(target))}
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
            {drawn.map((column) => (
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
          {vertical.getVirtualItems().map(({ index, start }) => {
            const row = rows[index];
            return (
              row && (
                <GridRow
                  key={index}
                  row={row}
                  place={index + 1}
                  top={start}
                  columns={drawn}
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

function withPlace(range: Range, place: number): number[] {
  const places = defaultRangeExtractor(range);
  if (place < 0 || place >= range.count || places.includes(place)) return places;
  return [...places, place].sort((one, other) => one - other);
}

/** The cell around an element. Headings are row 0, and the numbers of the rows are column 0. */
function placeOf(element: EventTarget): Cell {
  const index = (name: string) =>
    Number((element as Element).closest(`[${name}]`)?.getAttribute(name) ?? 1) - 1;
  return { row: index("aria-rowindex"), column: index("aria-colindex") };
}

/** What has the focus in a cell: its button, or the cell itself. */
function controlIn(grid: HTMLElement, { row, column }: Cell): HTMLElement | null {
  const cell = grid.querySelector<HTMLElement>(
    `[aria-rowindex="${row + 1}"] > [aria-colindex="${column + 1}"]`,
  );
  return cell?.querySelector("button") ?? cell;
}
