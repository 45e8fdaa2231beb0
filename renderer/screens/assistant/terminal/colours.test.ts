/*
 * Holds the terminal's text colours to a contrast above 4.5 to 1 against its background.
 */
import { expect, test } from "vitest";
import { COLOURS } from "./colours";

/**
 * Left out because they are not read as text on that ground: black is nearly as dark, and
 * cursorAccent equals it.
 */
const { background, black, cursorAccent, ...shown } = COLOURS;
const words = Object.entries(shown).filter(([name]) => !/selection|scrollbar/.test(name));

test.each(words)("%s can be read on the terminal's ground", (_name, colour) => {
  expect((luminance(colour) + 0.05) / (luminance(background) + 0.05)).toBeGreaterThan(4.5);
});

/** Of a colour as "#rrggbb", from 0 for black to 1 for white. */
function luminance(colour: string): number {
  // Skips the "#": "#121937" gives 18, 25 and 55, each divided by 255.
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((at) => {
    const part = Number.parseInt(colour.slice(at, at + 2), 16) / 255;
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
