/*
 * Checks the order, the nesting and the ids of the rows that `treeRows` makes, by drawing each row
 * as a short line of text.
 */
import { expect, test } from "vitest";
import type { FileChange } from "../../../../shared/contract/changes";
import { treeRows } from "./tree-rows";

const file = (name: string, kind: FileChange["kind"] = "changed") => ({
  name,
  kind,
  wasCalled: null,
  lines: [],
  shortened: false,
  plus: 0,
  minus: 0,
});

/**
 * Out of order on purpose for the sorting. The two files called link share a name and differ in
 * kind, so their order rests on a stable sort and their ids on the kind.
 */
const FILES = [
  file("b.txt"),
  file("src/b/é.ts", "renamed"),
  file("src/b/f.ts", "added"),
  file("src/a.ts"),
  file("A.md"),
  file("link", "removed"),
  file("link", "added"),
];

/** A row as it looks: two spaces for each folder above it, and what stands at its end. */
const draw = (closed: string[]) =>
  treeRows(FILES, new Set(closed)).map((row) => {
    const end = row.kind === "file" ? row.status : row.open ? "v" : ">";
    return `${"  ".repeat(row.depth)}${row.label} ${end}`;
  });

test("folders come before files, both by name, and a closed one hides what it holds", () => {
  const files = ["A.md M", "b.txt M", "link D", "link A"];
  expect(draw([])).toEqual(["src v", "  b v", "    é.ts R", "    f.ts A", "  a.ts M", ...files]);
  expect(draw(["src/b"])).toEqual(["src v", "  b >", "  a.ts M", ...files]);
  // Closed folders are known by their full path: "b" names no folder here, and only "src" has an
  // effect.
  expect(draw(["src", "b"])).toEqual(["src >", ...files]);
});

test("every row has an id of its own", () => {
  // The kind goes in front because folders and files may share an id between them.
  const ids = treeRows(FILES, new Set()).map(({ kind, id }) => `${kind} ${id}`);
  expect(new Set(ids).size).toBe(ids.length);
});
