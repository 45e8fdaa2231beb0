import { type PointerEvent, useRef, useState } from "react";

type Needs = {
  /** The width on screen while nothing is dragged. */
  width: number;
  /** The edge of the box that the handle moves. */
  edge: "left" | "right";
  clamp: (width: number) => number;
  /** Told once, when a drag ends at another width than it began. */
  onChange: (width: number) => void;
};

/** Drags the edge of a box. Gives the width under way, or null, and what the handle has to hear. */
export function useWidthDrag({ width, edge, clamp, onChange }: Needs) {
  const [dragged, setDragged] = useState<number | null>(null);
  // The last movement may not be drawn yet when the pointer is released.
  const drag = useRef<{ startX: number; start: number; now: number } | null>(null);

  function onPointerDown(event: PointerEvent<HTMLElement>) {
    if (event.button !== 0) return;
    event.preventDefault();
    // From here on every movement comes to the handle, also over embedded pages and outside the window.
    event.currentTarget.setPointerCapture(event.pointerId);
    drag.current = { startX: event.clientX, start: width, now: width };
    setDragged(width);
  }

  function onPointerMove(event: PointerEvent<HTMLElement>) {
    if (!drag.current) return;
    const moved = event.clientX - drag.current.startX;
    drag.current.now = clamp(drag.current.start + (edge === "right" ? moved : -moved));
    setDragged(drag.current.now);
  }

  function onLostPointerCapture() {
    if (!drag.current) return;
    const { start, now } = drag.current;
    drag.current = null;
    setDragged(null);
    if (now !== start) onChange(now);
  }

  return { dragged, handle: { onPointerDown, onPointerMove, onLostPointerCapture } };
}
