import type { PaneBounds } from "../../../shared/contract/pane";

/** The pane is placed in the window's own units, the box is measured in those of the zoomed page. */
export function scaleForZoom({ x, y, width, height }: PaneBounds, zoomFactor: number): PaneBounds {
  const zoom = Number.isFinite(zoomFactor) && zoomFactor > 0 ? zoomFactor : 1;
  const scale = (length: number) => Math.round(length * zoom);
  return { x: scale(x), y: scale(y), width: scale(width), height: scale(height) };
}
