/*
 * Shows a column whose width is set by dragging, by the arrow keys or by a double click, which
 * goes back to the fallback. The chosen width is read from storage at the first render, clamped to
 * the row's measured room whenever it is shown, and saved through settle when it changes. During a
 * drag the hook's width takes over, and nothing is stored until the drag ends.
 */
import { type KeyboardEvent, type ReactNode, useCallback, useState } from "react";
import { flushSync } from "react-dom";
import { t } from "../../shared/texts/lookup";
import { clampList, LIST_MIN, LIST_STEP, readList, writeList } from "./list-width";
import styles from "./resizable-list.module.css";
import { useWidthDrag } from "./use-width-drag";

type Props = {
  /** Names the stored width, which all projects share. */
  list: string;
  fallback: number;
  /** The name of the handle. */
  label: string;
  children: ReactNode;
};

/** A column at the left of its row, as wide as the owner wants it. */
export function ResizableList({ list, fallback, label, children }: Props) {
  // Kept as chosen, not as clamped: 400 in a room of 600 shows as 240, and is 400 again once the
  // row has grown.
  const [chosen, setChosen] = useState(() => readList(list, fallback));
  const [{ room, gap }, setRow] = useState({ room: Number.NaN, gap: 16 });
  const clamp = (width: number) => clampList(width, fallback, room);

  // The ref must stay the same function between renders. A new one would be attached again after
  // each render, and its setRow would cause the next render without end.
  const watchRow = useCallback((column: HTMLElement | null) => {
    const row = column?.parentElement;
    if (!row) return;
    setRow(measure(row));
    // At once, or the column would be drawn too wide first.
    const observer = new ResizeObserver(() => flushSync(() => setRow(measure(row))));
    observer.observe(row);
    return () => observer.disconnect();
  }, []);

  function settle(width: number) {
    if (width === chosen) return;
    setChosen(width);
    writeList(list, width);
  }

  const { dragged, handle } = useWidthDrag({
    width: clamp(chosen),
    edge: "right",
    clamp,
    onChange: settle,
  });
  const width = dragged ?? clamp(chosen);

  function moveByKey(event: KeyboardEvent) {
    const step = { ArrowLeft: -LIST_STEP, ArrowRight: LIST_STEP }[event.key];
    if (!step) return;
    event.preventDefault();
    // Steps from the width on screen: with 400 chosen but 240 shown, the left arrow gives 216.
    settle(clamp(width + step));
  }

  return (
    <div
      ref={watchRow}
      className={`${styles.column} ${dragged === null ? "" : styles.dragging}`}
      style={{ width }}
    >
      {children}
      {/* biome-ignore lint/a11y/useSemanticElements: a rule cannot be moved. */}
      <div
        role="separator"
        tabIndex={0}
        aria-orientation="vertical"
        aria-label={label}
        aria-valuenow={Math.round(width)}
        aria-valuemin={LIST_MIN}
        aria-valuemax={Math.round(clamp(window.innerWidth))}
        title={t("components.list.resizeHint")}
        className={styles.handle}
        style={{ width: gap }}
        onKeyDown={moveByKey}
        onDoubleClick={() => settle(fallback)}
        {...handle}
      />
    </div>
  );
}

function measure(row: HTMLElement) {
  const { columnGap, paddingLeft, paddingRight } = getComputedStyle(row);
  return {
    room: row.clientWidth - Number.parseFloat(paddingLeft) - Number.parseFloat(paddingRight),
    gap: Number.parseFloat(columnGap) || 16,
  };
}
