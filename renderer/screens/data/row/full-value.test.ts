/*
 * Checks how values are put into words for reading, and which of them may be edited.
 */
import { expect, test } from "vitest";
import { fullValue, isWhole } from "./full-value";

test.each([
  [null, "NULL"],
  [true, "true"],
  [{ a: [1] }, '{\n  "a": [\n    1\n  ]\n}'],
  [' {"a":1}\n', '{\n  "a": 1\n}'],
  ["[not JSON]", "[not JSON]"],
  // Read as JSON, its digits would change.
  ['{"id":12345678901234567890}', '{"id":12345678901234567890}'],
])("%j is read as %j", (value, text) => {
  expect(fullValue(value)).toBe(text);
});

// The limit itself is still whole: 100,000 characters pass and one more does not. Null and 0 pass
// too.
test("only what has come whole can be changed", () => {
  const values = ["x".repeat(100_000), "x".repeat(100_001), "(binary data, 3 bytes)", null, 0];
  expect(values.map(isWhole)).toEqual([true, false, false, true, true]);
});
