/*
 * Feeds chunks to a scrollback of ten characters and checks their numbers, the text that is kept
 * and whether any was cut.
 */
import { expect, test } from "vitest";
import { createScrollback } from "./scrollback";

// In the first row 12 characters are 2 too many. The next line end is at 3, so the text starts at
// 4.
test.each([
  { chunks: ["abc\ndef\ng", "hi\n"], kept: "def\nghi\n", truncated: true },
  { chunks: ["abcdefgh", "ij"], kept: "abcdefghij", truncated: false },
  { chunks: ["abcdefgh", "ijk"], kept: "bcdefghijk", truncated: true },
  { chunks: ["abcdefghij\n", "k"], kept: "k", truncated: true },
  { chunks: ["abcdefghij\n", "abc\n", "defgh\n"], kept: "abc\ndefgh\n", truncated: true },
  { chunks: ["ab\ncdef\n", "ghi\njkl\n", "mno\npqr\n", "s"], kept: "mno\npqr\ns", truncated: true },
])("of ten characters, $chunks leave $kept", ({ chunks, kept, truncated }) => {
  const scrollback = createScrollback(10);
  expect(chunks.map(scrollback.add)).toEqual(chunks.map((_, at) => at + 1));
  expect(scrollback.read()).toEqual({ text: kept, truncated, seq: chunks.length });
  // An empty chunk takes a number too, but leaves the text as it was.
  scrollback.add("");
  expect(scrollback.read()).toEqual({ text: kept, truncated, seq: chunks.length + 1 });
});
