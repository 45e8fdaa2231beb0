import { type KeyboardEvent, type PointerEvent, useRef } from "react";
import { t } from "../../../../shared/texts/lookup";
import { LIST_STEP } from "../../../widgets/list-width";
import { MIN_WIDTH } from "./column-widths";
import styles from "./resize-handle.module.css";

type Props = {
  column: string;
  width: number;
  onWidth: (width: number) => void;
  /** By the Tab key. */
  isReachable: boolean;
};

/** The right edge of a heading. The column follows the pointer at once. */
export function ResizeHandle({ column, width, onWidth, isReachable }: Props) {
  const drag = useRef<{ from: number; width: number } | null>(null);

  function begin(event: PointerEvent<HTMLElement>) {
    if (event.button !== 0) return;
    event.preventDefault();
    event.currentTarget.setPointerCapture(event.pointerId);
    drag.current = { from: event.clientX, width };
  }

  function moveByKey(event: KeyboardEvent) {
    const step = { ArrowLeft: -LIST_STEP, ArrowRight: LIST_STEP }[event.key];
    if (!step) return;
    event.preventDefault();
    event.stopPropagation();
    onWidth(width + step);
  }

  return (
    // biome-ignore lint/a11y/useSemanticElements: a rule cannot be moved.
    <div
      role="separator"
      tabIndex={isReachable ? 0 : -1}
      aria-orientation="vertical"
      aria-label={t("components.table.resize", { column })}
      aria-valuenow={Math.round(width)}
      aria-valuemin={MIN_WIDTH}
      // A column can have any width. Unsaid, this would be 100, and no greater width be told.
      aria-valuemax={Number.MAX_SAFE_INTEGER}
      className={styles.handle}
      onPointerDown={begin}
      onPointerMove={({ clientX }) => {
        if (drag.current) onWidth(drag.current.width + clientX - drag.current.from);
      }}
      onLostPointerCapture={() => {
        drag.current = null;
      }}
      onKeyDown={moveByKey}
    />
  );
}
