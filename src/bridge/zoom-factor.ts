/** The steps in which Chromium zooms a page. */
const ZOOM_FACTORS = [
  0.25,
  1 / 3,
  0.5,
  2 / 3,
  0.75,
  0.8,
  0.9,
  1,
  1.1,
  1.25,
  1.5,
  1.75,
  2,
  2.5,
  3,
  4,
  5,
];

/**
 * The zoom of the page, right now. The pixel ratio follows the zoom at once but also holds the
 * screen's own scale; the window's outer width does not follow the zoom but has a frame in it. So the
 * widths tell which step it is, and only when the ratio has changed: while a window is dragged wider
 * one width can be newer than the other.
 */
export function createZoomFactor(page: Window): () => number {
  let ratio = 0;
  let factor = 1;

  return function zoomFactor() {
    if (page.devicePixelRatio !== ratio) {
      ratio = page.devicePixelRatio;
      factor = nearestZoomFactor(page.outerWidth / page.innerWidth);
    }
    return factor;
  };
}

function nearestZoomFactor(value: number): number {
  const distance = (factor: number) => Math.abs(Math.log(factor / value));
  return ZOOM_FACTORS.reduce((best, factor) => (distance(factor) < distance(best) ? factor : best));
}
