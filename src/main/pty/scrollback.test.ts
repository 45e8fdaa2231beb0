import { expect, test } from "vitest";
import { appendScrollback, EMPTY_SCROLLBACK, SCROLLBACK_LIMIT } from "./scrollback";

test.each([
  { text: "abc\ndef\ng", chunk: "hi\n", after: "def\nghi\n", truncated: true },
  { text: "abcdefgh", chunk: "ij", after: "abcdefghij", truncated: false },
  { text: "abcdefgh", chunk: "ijk", after: "bcdefghijk", truncated: true },
])("of ten characters, $text and $chunk leave $after", ({ text, chunk, after, truncated }) => {
  const before = { text, truncated: false, seq: 4 };
  expect(appendScrollback(before, chunk, 10)).toEqual({ text: after, truncated, seq: 5 });
});

test("once something is cut off it stays so", () => {
  const long = appendScrollback(EMPTY_SCROLLBACK, `${"x".repeat(SCROLLBACK_LIMIT)}\n`);
  expect(long).toEqual({ text: "", truncated: true, seq: 1 });
  expect(appendScrollback(long, "y")).toEqual({ text: "y", truncated: true, seq: 2 });
});
