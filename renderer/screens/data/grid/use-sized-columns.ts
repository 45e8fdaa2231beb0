import { useMemo, useState } from "react";
import type { Row } from "../../../../shared/contract/tables";
import { type GridColumn, MIN_WIDTH, widthOfContent } from "./column-widths";

export type SizedColumn = GridColumn & { width: number };

/** Each column as wide as the owner or its content has made it. Rows that are read later move none. */
export function useSizedColumns(columns: readonly GridColumn[], rows: readonly Row[]) {
  const [firstRows] = useState(rows);
  const [dragged, setDragged] = useState<ReadonlyMap<string, number>>(new Map());

  const measured = useMemo(
    () => columns.map((column) => ({ ...column, width: widthOfContent(column, firstRows) })),
    [columns, firstRows],
  );
  const sized: readonly SizedColumn[] = useMemo(
    () =>
      measured.map((column) => ({ ...column, width: dragged.get(column.name) ?? column.width })),
    [measured, dragged],
  );
  const setWidth = (name: string, width: number) =>
    setDragged((widths) => new Map(widths).set(name, Math.max(MIN_WIDTH, Math.round(width))));

  return { sized, setWidth };
}
