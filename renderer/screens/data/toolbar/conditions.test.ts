/*
 * Checks how a filter reads for several kinds of column, and which conditions a kind is offered.
 * The sentences are compared literally, so a changed text fails here as well.
 */
import { expect, test } from "vitest";
import { conditionsFor, filterChip } from "./conditions";

// Some pairs are not on offer in the form: contains on yes-no borrows the words for text, and
// greater on text falls back to the bare op.
test.each([
  { kind: "number", op: "greater", value: "100", says: "x is more than 100" },
  { kind: "date", op: "less", value: "2026-09-25", says: "x is before “2026-09-25”" },
  { kind: "yes-no", op: "is", value: "1", says: "x is “1”" },
  { kind: "yes-no", op: "contains", value: "1", says: "x contains “1”" },
  { kind: "text", op: "greater", value: "a", says: "x greater “a”" },
  { kind: undefined, op: "starts-with", value: "a", says: "x starts with “a”" },
  { kind: "json", op: "empty", value: "", says: "x is empty" },
] as const)("$kind $op: $says", ({ kind, op, value, says }) => {
  expect(filterChip({ column: "x", op, value }, kind)).toBe(says);
});

test("each kind of column offers its own conditions", () => {
  const offered = (["number", "yes-no", "json"] as const).map((kind) =>
    conditionsFor(kind).map(({ op }) => op),
  );
  // The order counts too, since the form lists the conditions as they come.
  expect(offered).toEqual([
    ["is", "is-not", "greater", "less", "empty", "not-empty"],
    ["is", "empty", "not-empty"],
    ["is", "is-not", "contains", "starts-with", "empty", "not-empty"],
  ]);
});
