/*
 * Checks, case by case, which text and look cellView gives a value, with and without the help of
 * the column's kind.
 */
import { expect, test } from "vitest";
import { cellView } from "./cell-view";

const bytes = "(binary data, 3 bytes)";
/**
 * One character over the limit of 80. Cut by one it fits and is shown whole; uncut, it becomes 79
 * characters and an ellipsis, with the whole text in full.
 */
const long = "x".repeat(81);

test.each([
  { value: undefined, kind: "text", view: { text: "NULL", look: "null" } },
  { value: "", kind: "text", view: { text: "", look: "text" } },
  { value: 1, kind: "yes-no", view: { text: "✓", look: "yes" } },
  { value: 2, kind: "yes-no", view: { text: "2", look: "number" } },
  { value: false, kind: "text", view: { text: "✗", look: "no" } },
  {
    value: "12345678901234567890",
    kind: "number",
    view: { text: "12345678901234567890", look: "number" },
  },
  { value: [1, "a"], kind: undefined, view: { text: '[1,"a"]', look: "json" } },
  { value: bytes, kind: "text", view: { text: bytes, look: "binary" } },
  { value: long.slice(1), kind: "text", view: { text: long.slice(1), look: "text" } },
  { value: long, kind: "text", view: { text: `${long.slice(2)}…`, look: "text", full: long } },
] as const)("$value as $kind", ({ value, kind, view }) => {
  expect(cellView(value, kind)).toEqual(view);
});
