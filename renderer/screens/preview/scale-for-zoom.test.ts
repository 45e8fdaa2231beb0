import { expect, test } from "vitest";
import { scaleForZoom } from "./scale-for-zoom";

const box = { x: 100.4, y: 50, width: 800, height: 600 };

test.each([
  { zoom: 1.25, bounds: { x: 126, y: 63, width: 1000, height: 750 } },
  { zoom: Number.NaN, bounds: { x: 100, y: 50, width: 800, height: 600 } },
  { zoom: 0, bounds: { x: 100, y: 50, width: 800, height: 600 } },
])("at a zoom of $zoom", ({ zoom, bounds }) => {
  expect(scaleForZoom(box, zoom)).toEqual(bounds);
});
