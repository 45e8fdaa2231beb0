/*
 * Works out which row indexes to draw: those in sight, and all from one end of the selection to
 * the other.
 */
import { defaultRangeExtractor, type Range } from "@tanstack/react-virtual";

/** Rows to draw. What is selected stays, or a copy would lack what has been scrolled away. */
export function withSelectedRows(range: Range, table: HTMLElement | null): number[] {
  const inSight = defaultRangeExtractor(range);
  const selection = getSelection();
  if (!table || !selection || selection.isCollapsed) return inSight;

  const [anchor, focus] = [selection.anchorNode, selection.focusNode].map((node) =>
    rowAround(node, table),
  );
  if (anchor === undefined && focus === undefined) return inSight;
  // An end outside the table counts as the first row in sight.
  const ends = [anchor, focus].map((end) => end ?? inSight[0] ?? 0);
  // The rows may have become fewer since they were drawn, so the end is held to the last index.
  const [from, to] = [Math.min(...ends), Math.min(Math.max(...ends), range.count - 1)];
  const selected = Array.from({ length: to - from + 1 }, (_, at) => from + at);
  // Selected 3 to 5 and in sight 5 to 7 give 3, 4, 5, 6, 7, each once.
  return [...new Set([...selected, ...inSight])].sort((a, b) => a - b);
}

function rowAround(node: Node | null, table: HTMLElement): number | undefined {
  // A selection mostly ends in a text node, which has no `closest`.
  const element = node instanceof Element ? node : node?.parentElement;
  const row = table.contains(element ?? null) ? element?.closest("tr") : null;
  return row?.dataset.index === undefined ? undefined : Number(row.dataset.index);
}
