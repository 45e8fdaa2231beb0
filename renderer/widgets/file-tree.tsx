import { defaultRangeExtractor, useVirtualizer } from "@tanstack/react-virtual";
import { type KeyboardEvent, useEffect, useEffectEvent, useRef, useState } from "react";
import { flushSync } from "react-dom";
import { t } from "../../shared/texts/lookup";
import styles from "./file-tree.module.css";
import { Chevron, FileBadge, Folder } from "./file-tree-pictures";

type FolderRow = {
  kind: "folder";
  id: string;
  label: string;
  /** How many folders are above the row. */
  depth: number;
  open: boolean;
  /** The folder holds changes, which a closed one has to tell. */
  dot?: boolean;
  /** A short text at the row's end. */
  aside?: string;
};

export type FileRow = {
  kind: "file";
  id: string;
  label: string;
  depth: number;
  selected: boolean;
  /** The whole path. */
  title?: string;
  /** A short text after the name. */
  hint?: string;
  /** A second line. */
  detail?: string;
  /** Added, changed, removed or renamed. */
  status?: "A" | "M" | "D" | "R";
};

export type TreeRow = FolderRow | FileRow;

type Props = {
  /** In the order shown, without what closed folders hold. */
  rows: readonly TreeRow[];
  label: string;
  onFolder: (id: string) => void;
  onFile: (id: string) => void;
};

const EDGE = 10;
const STEP = 14;
/** A file has no chevron, and its badge stands under the folders' pictures. */
const CHEVRON = 22;

/** Draws only the rows in sight. Tab leads to one of them and then out of the list; arrow keys move in it. */
export function FileTree({ rows, label, onFolder, onFile }: Props) {
  const scroller = useRef<HTMLDivElement>(null);
  const [reached, setReached] = useState<string | null>(null);
  const chosen = rows.findIndex((row) => row.kind === "file" && row.selected);
  const chosenId = rows[chosen]?.id;
  const at = rows.findIndex((row) => keyOf(row) === reached);
  const stop = Math.max(0, at >= 0 ? at : chosen);

  const { getVirtualItems, getTotalSize, scrollToIndex } = useVirtualizer({
    count: rows.length,
    getScrollElement: () => scroller.current,
    estimateSize: (index) => heightOf(rows[index]),
    rangeExtractor: (range) =>
      [...new Set([stop, ...defaultRangeExtractor(range)])].sort((a, b) => a - b),
    overscan: 10,
  });

  const showChosen = useEffectEvent(() => scrollToIndex(chosen));
  useEffect(() => {
    if (chosenId !== undefined) showChosen();
  }, [chosenId]);

  function moveByKey(event: KeyboardEvent) {
    const row = rows[stop];
    if (row?.kind === "folder" && event.key === (row.open ? "ArrowLeft" : "ArrowRight")) {
      event.preventDefault();
      onFolder(row.id);
      return;
    }
    const next = rowReached(rows, stop, event.key);
    if (!next) return;
    event.preventDefault();
    flushSync(() => setReached(keyOf(next)));
    scroller.current?.querySelector<HTMLElement>("[tabindex='0']")?.focus({ preventScroll: true });
    scrollToIndex(rows.indexOf(next));
    if (next.kind === "file") onFile(next.id);
  }

  return (
    <div ref={scroller} className={styles.tree}>
      <ul aria-label={label} style={{ height: getTotalSize() }} onKeyDown={moveByKey}>
        {getVirtualItems().map(({ index, start, size }) => {
          const row = rows[index];
          if (!row) return null;
          const press = {
            tabIndex: index === stop ? 0 : -1,
            onFocus: () => setReached(keyOf(row)),
          };
          return (
            <li
              key={keyOf(row)}
              className={styles.item}
              style={{ top: start, height: size }}
              aria-setsize={rows.length}
              aria-posinset={index + 1}
            >
              {Array.from({ length: row.depth }, (_, level) => EDGE + STEP * level + 7).map(
                (left) => (
                  <span key={left} className={styles.guide} style={{ left }} aria-hidden="true" />
                ),
              )}
              {row.kind === "folder" ? (
                <FolderButton row={row} onPress={onFolder} {...press} />
              ) : (
                <FileButton row={row} onPress={onFile} {...press} />
              )}
            </li>
          );
        })}
      </ul>
    </div>
  );
}

function keyOf({ kind, id }: TreeRow): string {
  return `${kind}:${id}`;
}

/** As the styles have it. */
function heightOf(row: TreeRow | undefined): number {
  return row?.kind === "file" && row.detail ? 42 : 24;
}

function rowReached(rows: readonly TreeRow[], from: number, key: string): TreeRow | undefined {
  const depth = rows[from]?.depth ?? 0;
  switch (key) {
    // At the ends it stays, or the page would scroll away under it.
    case "ArrowDown":
      return rows[from + 1] ?? rows[from];
    case "ArrowUp":
      return rows[from - 1] ?? rows[from];
    case "ArrowRight":
      return rows.slice(from + 1, from + 2).find((row) => row.depth > depth);
    case "ArrowLeft":
      return rows.slice(0, from).findLast((row) => row.depth < depth);
    case "Home":
      return rows[0];
    case "End":
      return rows.at(-1);
  }
}

/** Deep inside, the list is scrolled to the side before a name has no room left. */
function indent(left: number) {
  return { paddingLeft: left, minWidth: `calc(${left}px + var(--least-room))` };
}

type Press<Row> = {
  row: Row;
  onPress: (id: string) => void;
  tabIndex: number;
  onFocus: () => void;
};

function FolderButton({ row, onPress, ...focus }: Press<FolderRow>) {
  return (
    <button
      {...focus}
      type="button"
      className={`${styles.row} ${styles.folder}`}
      style={indent(EDGE + STEP * row.depth)}
      aria-expanded={row.open}
      onClick={() => onPress(row.id)}
    >
      <Chevron open={row.open} />
      <Folder open={row.open} />
      <span className={styles.name} dir="auto">
        {row.label}
      </span>
      {row.dot && !row.open && (
        <span
          className={styles.changes}
          role="img"
          aria-label={t("components.fileTree.holdsChanges")}
        />
      )}
      {row.aside && <span className={styles.aside}>{row.aside}</span>}
    </button>
  );
}

function FileButton({ row, onPress, ...focus }: Press<FileRow>) {
  const status = row.status ? styles[row.status] : "";
  return (
    <button
      {...focus}
      type="button"
      className={`${styles.row} ${styles.file}`}
      style={indent(EDGE + STEP * row.depth + CHEVRON)}
      title={row.title}
      aria-current={row.selected}
      onClick={() => onPress(row.id)}
    >
      <FileBadge name={row.title ?? row.label} />
      <span className={styles.lines}>
        <span className={styles.first}>
          <span className={`${styles.name} ${status}`} dir="auto">
            {row.label}
          </span>
          {row.hint && <span className={styles.hint}>{row.hint}</span>}
        </span>
        {row.detail && <span className={styles.detail}>{row.detail}</span>}
      </span>
      {row.status && <span className={`${styles.letter} ${status}`}>{row.status}</span>}
    </button>
  );
}
