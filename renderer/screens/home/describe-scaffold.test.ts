/*
 * Checks which sentence wins when a report has entries of several kinds. Each row names only the
 * lists that matter to it, and the others stay empty.
 */
import { expect, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { describeScaffold } from "./describe-scaffold";

const nothing = { added: [], updated: [], kept: [], skipped: [], refused: [], pointers: [] };
const pointer = (status: "added" | "existing") => ({ file: "CLAUDE.md", status });

// Two added and two updated files must give a count of 2, not 4, because updates go unmentioned
// once something was added.
test.each([
  [{ kept: ["a"], skipped: ["b"], pointers: [pointer("existing")] }, t("home.scaffold.upToDate")],
  [{ updated: ["a", "b"] }, t("home.scaffold.refreshed", { count: 2 })],
  [{ pointers: [pointer("added")] }, t("home.scaffold.added", { count: 1 })],
  [{ added: ["a", "b"], updated: ["c", "d"] }, t("home.scaffold.added", { count: 2 })],
  [{ added: ["a"], refused: ["docs"] }, t("home.scaffold.refusedOne", { names: "docs" })],
  [{ refused: ["docs", "bin"] }, t("home.scaffold.refusedMany", { names: "docs, bin" })],
])("%o is told as: %s", (part, sentence) => {
  expect(describeScaffold({ ...nothing, ...part })).toBe(sentence);
});
