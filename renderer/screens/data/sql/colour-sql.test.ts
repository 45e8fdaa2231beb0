/*
 * Checks how colourSql cuts a text. Each piece is written as its kind, a space and its text, and
 * the joined texts must give the source back unchanged.
 */
import { expect, test } from "vitest";
import { colourSql } from "./colour-sql";

test.each([
  ["", []],
  [
    "select 'it''s' -- why",
    ["keyword select", "plain  ", "string 'it''s'", "plain  ", "comment -- why"],
  ],
  ["-- a\nSelect", ["comment -- a", "plain \n", "keyword Select"]],
  ["selected _from t1", ["plain selected _from t1"]],
  ["-1.2.3e5 .5 $1", ["plain -", "number 1.2.3", "plain e5 .", "number 5", "plain  $", "number 1"]],
  ["/*/ from */'a''", ["comment /*/ from */", "string 'a''"]],
  ["/* from", ["comment /* from"]],
  ["\"a\"'b'é", ['string "a"', "string 'b'", "plain é"]],
])("%j", (source, kinds) => {
  const pieces = colourSql(source);
  expect(pieces.map(({ kind, text }) => `${kind} ${text}`)).toEqual(kinds);
  expect(pieces.map(({ text }) => text).join("")).toBe(source);
});

test("a long text that never closes is cut at once", () => {
  // The first quote opens a text, the other 4000 pair up as 2000 escaped ones, and the double
  // quotes then belong to it up to the end.
  const source = "'".repeat(4001) + '"'.repeat(4000);
  expect(colourSql(source)[0]?.kind).toBe("string");
});
