import type { Virtualizer } from "@tanstack/react-virtual";
import { useLayoutEffect, useRef } from "react";
import { type ChangeRow, numbersOf } from "./change-rows";

type Lines = Virtualizer<HTMLDivElement, Element>;

/** The line at the top stays there when the view changes, and when the file is changed meanwhile. */
export function useKeptPlace(virtualizer: Lines, rows: readonly ChangeRow[]): () => void {
  const top = useRef<{ row: ChangeRow; hidden: number } | null>(null);

  useLayoutEffect(() => {
    if (!top.current) return;
    const { row, hidden } = top.current;
    const [start] = virtualizer.getOffsetForIndex(placeOf(row, rows), "start") ?? [0];
    virtualizer.scrollToOffset(start + hidden);
  }, [virtualizer, rows]);

  return function onScroll() {
    const offset = virtualizer.scrollElement?.scrollTop ?? 0;
    const item = virtualizer.getVirtualItemForOffset(offset);
    const row = item && rows[item.index];
    // Whoever is at the beginning stays there.
    top.current = row && offset > 0 ? { row, hidden: offset - item.start } : null;
  };
}

/** Lines that come or go above a line change its new number, and leave the old one. */
function placeOf(row: ChangeRow, rows: readonly ChangeRow[]): number {
  const [oldNo, newNo] = numbersOf(row);
  const found = rows.findIndex((other) => {
    const [otherOld, otherNew] = numbersOf(other);
    const isSame = oldNo === null ? otherNew === newNo : otherOld === oldNo;
    return isSame && (other.kind === "band") === (row.kind === "band");
  });
  return Math.max(0, found);
}
