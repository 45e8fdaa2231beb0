/*
 * Checks which lines are dropped for a memory of two. The first line always stays, a control such
 * as `\x1b[2K` keeps the whole text, and colours of dropped lines remain once each, in the order
 * of their last use.
 */
import { expect, test } from "vitest";
import { withoutForgotten } from "./terminal-memory";

test.each([
  { text: "a\r\nb\r\nc\r\nd\r\n", left: "a\r\nc\r\nd\r\n" },
  { text: "a\r\nb\r\nc\r\nd\r\ne", left: "a\r\nc\r\nd\r\ne" },
  { text: "a\r\nb\r\nc\r\n", left: "a\r\nb\r\nc\r\n" },
  { text: "a\r\nb\x1b[2K\r\nc\r\nd\r\n", left: "a\r\nb\x1b[2K\r\nc\r\nd\r\n" },
  {
    text: "a\r\n\x1b[31mb\x1b[1m\r\n\x1b[32mb\x1b[31m\r\nc\r\nd\r\n",
    left: "a\r\n\x1b[1m\x1b[32m\x1b[31mc\r\nd\r\n",
  },
  { text: "a long line without an end", left: "a long line without an end" },
])("of $text a terminal that remembers two lines needs $left", ({ text, left }) => {
  expect(withoutForgotten(text, 2)).toBe(left);
});
