import { useVirtualizer } from "@tanstack/react-virtual";
import { type CSSProperties, useCallback, useMemo, useRef } from "react";
import type { DiffLine } from "../../../../shared/contract/changes";
import { type ChangeRow, numbersOf, sideBySide, unified } from "./change-rows";
import styles from "./changed-lines.module.css";
import { ChangedRow, shownText } from "./changed-row";
import { useKeptPlace } from "./use-kept-place";
import { withSelectedRows } from "./with-selected-rows";

/** As the styles have it. */
const HEIGHT = { line: 20, pair: 20, note: 36, band: 26 };
const TAB = 9;

export type View = "unified" | "side-by-side";
type Props = { lines: readonly DiffLine[]; view: View };

/** The changes of one file. Of its lines only those in sight are drawn. */
export function ChangedLines({ lines, view }: Props) {
  const scroller = useRef<HTMLDivElement>(null);
  const rows = useMemo(
    () => (view === "unified" ? unified(lines) : sideBySide(lines)),
    [lines, view],
  );
  const room = useMemo(() => roomFor(lines), [lines]);

  const virtualizer = useVirtualizer({
    count: rows.length,
    getScrollElement: () => scroller.current,
    estimateSize: (index) => heightOf(rows[index]),
    getItemKey: useCallback((index: number) => keyOf(rows[index]), [rows]),
    rangeExtractor: (range) => withSelectedRows(range, scroller.current),
    overscan: 20,
  });
  const notePlace = useKeptPlace(virtualizer, rows);

  let drawnTo = 0;
  return (
    <div ref={scroller} className={styles.scroller} onScroll={notePlace}>
      <table className={styles.table} data-view={view} style={room}>
        <colgroup>
          <col className={styles.no} />
          <col className={view === "unified" ? styles.no : undefined} />
          <col className={view === "unified" ? styles.sign : styles.no} />
          <col />
        </colgroup>
        <tbody>
          {virtualizer.getVirtualItems().flatMap(({ index, key, start, end }) => {
            const row = rows[index];
            const gap = start - drawnTo;
            drawnTo = end;
            return [
              gap > 0 && <Gap key={`before ${key}`} height={gap} />,
              row && <ChangedRow key={key} index={index} row={row} />,
            ];
          })}
          <Gap key="rest" height={virtualizer.getTotalSize() - drawnTo} />
        </tbody>
      </table>
    </div>
  );
}

/** Takes the place of rows that are not drawn. */
function Gap({ height }: { height: number }) {
  return (
    <tr>
      <td colSpan={4} style={{ height }} />
    </tr>
  );
}

function heightOf(row: ChangeRow | undefined): number {
  return HEIGHT[row?.kind ?? "line"];
}

/** The same for a line that has only been moved by others. */
function keyOf(row: ChangeRow | undefined): string {
  return row ? [row.kind, ...numbersOf(row)].join(" ") : "";
}

/** How many characters the numbers and the longest line take, drawn or not. */
function roomFor(lines: readonly DiffLine[]): CSSProperties {
  let highest = 0;
  let longest = 0;
  for (const { kind, text, oldNo, newNo } of lines) {
    if (kind === "place" || kind === "note") continue;
    highest = Math.max(highest, oldNo ?? 0, newNo ?? 0);
    longest = Math.max(longest, columnsOf(shownText(text)));
  }
  return { "--digits": String(highest).length, "--columns": longest } as CSSProperties;
}

/** Tabs are two wide, and so are the signs of Chinese, Japanese and Korean. */
function columnsOf(text: string): number {
  let columns = text.length;
  for (let at = 0; at < text.length; at++) {
    const code = text.charCodeAt(at);
    if (code === TAB || code > 0x10ff) columns++;
  }
  return columns;
}
