import { useState } from "react";
import type { Column, Row } from "../../../shared/contract/tables";
import { asText } from "./grid/cell-view";

type Opened = { id: number; row: Row; place: number };

/**
 * The row on show is known by its key, since a changed row may move. When it is no longer among the
 * rows, it stays on show as it was last.
 */
export function useOpenRow(rows: readonly Row[], columns: readonly Column[] = []) {
  const [opened, setOpened] = useState<Opened | null>(null);

  const key = opened && keyOf(opened.row, columns);
  const hasKey = (row: Row) =>
    key ? Object.entries(key).every(([name, value]) => asText(row[name]) === value) : false;
  // Two keys can read alike, so a row that has not changed is known by itself.
  const same = opened ? rows.indexOf(opened.row) : -1;
  const place = same < 0 ? rows.findIndex(hasKey) : same;
  const row = rows[place];
  if (opened && row && (row !== opened.row || place !== opened.place)) {
    setOpened({ ...opened, row, place });
  }

  return {
    opened: opened && { ...opened, key },
    /** Among the rows, or -1. */
    place,
    /** Opens a row, or closes the one that is open. */
    toggle(next: number) {
      const pressed = rows[next];
      const isPressedAgain = next === place;
      setOpened(
        pressed && !isPressedAgain
          ? { id: (opened?.id ?? 0) + 1, row: pressed, place: next }
          : null,
      );
    },
    /** Tells of a saved value, for a row that is no longer among the rows. */
    change(id: number, column: string, value: string | null) {
      setOpened((now) => (now?.id === id ? { ...now, row: { ...now.row, [column]: value } } : now));
    },
    close: () => setOpened(null),
  };
}

/** The values by which the database tells a row from all others, or null where it cannot. */
function keyOf(row: Row, columns: readonly Column[]): Record<string, string> | null {
  const keys = columns.filter(({ key }) => key).map(({ name }) => name);
  const isWhole = keys.every((name) => row[name] !== null && row[name] !== undefined);
  return keys.length > 0 && isWhole
    ? Object.fromEntries(keys.map((name) => [name, asText(row[name])]))
    : null;
}
