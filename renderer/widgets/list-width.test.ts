/*
 * Checks clampList with a fallback of 220: a room of 600 leaves 600 - 360 = 240, while 500 leaves
 * 140, which the minimum lifts to 160.
 */
import { expect, test } from "vitest";
import { clampList } from "./list-width";

test.each([
  { width: 288, room: 1000, shown: 288 },
  { width: 400, room: 600, shown: 240 },
  { width: 400, room: 500, shown: 160 },
  { width: -5, room: 1000, shown: 160 },
  { width: 4000, room: Number.NaN, shown: 4000 },
  { width: Number.NaN, room: 500, shown: 220 },
])("$width in a row of $room is shown as $shown", ({ width, room, shown }) => {
  expect(clampList(width, 220, room)).toBe(shown);
});
