/** Headings are row 0, and the numbers of the rows are column 0. */
export type Cell = { row: number; column: number };

type Pressed = { key: string; ctrlKey: boolean; metaKey: boolean };
type Room = { last: Cell; page: number };

/** The cell to which a key leads, or null for a key that does not move. */
export function moveBy(pressed: Pressed, { row, column }: Cell, { last, page }: Room): Cell | null {
  const isFar = pressed.ctrlKey || pressed.metaKey;
  const to = (next: Cell) => ({
    row: Math.max(0, Math.min(next.row, last.row)),
    column: Math.max(0, Math.min(next.column, last.column)),
  });
  switch (pressed.key) {
    case "ArrowUp":
      return to({ row: row - 1, column });
    case "ArrowDown":
      return to({ row: row + 1, column });
    case "ArrowLeft":
      return to({ row, column: column - 1 });
    case "ArrowRight":
      return to({ row, column: column + 1 });
    case "PageUp":
      return to({ row: row - page, column });
    case "PageDown":
      return to({ row: row + page, column });
    case "Home":
      return isFar ? { row: 0, column: 0 } : { row, column: 0 };
    case "End":
      return isFar ? last : { row, column: last.column };
    default:
      return null;
  }
}

/** The cell around an element. */
export function cellAround(element: Element): Cell {
  const index = (name: string) => Number(element.closest(`[${name}]`)?.getAttribute(name) ?? 1) - 1;
  return { row: index("aria-rowindex"), column: index("aria-colindex") };
}

/** What has the focus in a cell: its button, or the cell itself. */
export function controlIn(grid: Element, { row, column }: Cell): HTMLElement | null {
  const cell = grid.querySelector<HTMLElement>(
    `[aria-rowindex="${row + 1}"] > [aria-colindex="${column + 1}"]`,
  );
  return cell?.querySelector("button") ?? cell;
}
