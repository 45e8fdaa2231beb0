/*
 * Checks the note tree from paths to visible rows, running buildNoteTree and flattenNoteTree
 * together. Each row becomes a line of text, indented by two spaces per level, so a case reads
 * like the screen.
 */
import { expect, test } from "vitest";
import { buildNoteTree, flattenNoteTree } from "./note-tree";

/** The rows as the owner sees them. */
function drawn(paths: string[], closed: string[] = []): string[] {
  // The name is what follows the last slash, so "a/b/c/x.md" gives "x.md" and a path without a
  // slash stays whole.
  const files = paths.map((relativePath) => ({
    relativePath,
    name: relativePath.replace(/.*\//, ""),
  }));
  // Nothing is selected here, and the selected flag is not drawn.
  return flattenNoteTree(buildNoteTree(files), new Set(closed), null).map((row) => {
    const end = row.kind === "folder" ? ` (${row.aside}, ${row.open ? "open" : "closed"})` : "";
    return "  ".repeat(row.depth) + row.label + end;
  });
}

// In the last case "constructor/toString" holds one note and shares its row, yet still counts
// towards the two of "constructor". Names that exist on every plain object have to work as folder
// names too.
test.each([
  { paths: [], rows: [] },
  { paths: ["docs/guide.md"], rows: ["docs/guide.md"] },
  {
    paths: ["docs/guides/a.md", "docs/guides/b.md"],
    rows: ["docs/guides (2 notes, open)", "  a.md", "  b.md"],
  },
  {
    paths: ["a/b/c/x.md", "a/y.md"],
    rows: ["a (2 notes, open)", "  b/c/x.md", "  y.md"],
  },
  {
    paths: ["about.md", "alpha/1.md", "alpha/2.md", "Zeta/1.md", "Zeta/2.md", "Zoo.md"],
    closed: ["alpha", "Zeta"],
    rows: ["alpha (2 notes, closed)", "Zeta (2 notes, closed)", "about.md", "Zoo.md"],
  },
  {
    paths: ["a/b/c/1.md", "a/b/c/2.md", "a/b/d/1.md", "a/b/d/2.md"],
    closed: ["a"],
    rows: ["a/b (4 notes, closed)"],
  },
  {
    paths: ["__proto__/1.md", "__proto__/2.md", "constructor/1.md", "constructor/toString/1.md"],
    closed: ["constructor"],
    rows: ["__proto__ (2 notes, open)", "  1.md", "  2.md", "constructor (2 notes, closed)"],
  },
])("$paths with $closed closed", ({ paths, closed, rows }) => {
  expect(drawn(paths, closed)).toEqual(rows);
});
