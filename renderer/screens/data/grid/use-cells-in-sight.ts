import { defaultRangeExtractor, type Range, useVirtualizer } from "@tanstack/react-virtual";
import { type RefObject, useCallback, useMemo } from "react";
import type { Cell } from "./grid-cell";
import type { SizedColumn } from "./use-sized-columns";

/** As the styles have it. */
export const ROW_HEIGHT = 34;
const NUMBER_WIDTH = 48;

/** A column in sight, with its place among all that are shown. */
export type DrawnColumn = SizedColumn & { place: number; left: number };

type Needs = {
  scroller: RefObject<HTMLElement | null>;
  rows: number;
  columns: readonly SizedColumn[];
  /** Stays drawn wherever the table is scrolled, since it may have the focus. */
  at: Cell;
};

/** Which rows and columns to draw. The headings and the numbers of the rows lie over the others. */
export function useCellsInSight({ scroller, rows, columns, at }: Needs) {
  const vertical = useVirtualizer({
    count: rows,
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
    estimateSize: (index) => columns[index]?.width ?? 0,
    // With another function it asks for all widths again.
    getItemKey: useCallback((index: number) => columns[index]?.name ?? index, [columns]),
    rangeExtractor: useCallback((range: Range) => withPlace(range, at.column - 1), [at.column]),
    paddingStart: NUMBER_WIDTH,
    scrollPaddingStart: NUMBER_WIDTH,
    overscan: 1,
  });

  const inSight = horizontal.getVirtualItems();
  // Rows are drawn again only when the columns in sight are others.
  const drawnColumns = useMemo(
    () =>
      inSight.flatMap(({ index, start }): DrawnColumn[] => {
        const column = columns[index];
        return column ? [{ ...column, place: index + 1, left: start }] : [];
      }),
    [inSight, columns],
  );

  return {
    drawnRows: vertical.getVirtualItems(),
    drawnColumns,
    size: { width: horizontal.getTotalSize(), height: vertical.getTotalSize() },
    bringIntoSight({ row, column }: Cell) {
      if (row > 0) vertical.scrollToIndex(row - 1);
      if (column > 0) horizontal.scrollToIndex(column - 1);
    },
  };
}

function withPlace(range: Range, place: number): number[] {
  const places = defaultRangeExtractor(range);
  if (place < 0 || place >= range.count || places.includes(place)) return places;
  return [...places, place].sort((one, other) => one - other);
}
