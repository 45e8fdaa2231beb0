/*
 * Checks which links findNoteLinks takes from a line, and that their offsets fit the text.
 */
import { expect, test } from "vitest";
import { findNoteLinks } from "./note-links";

test.each([
  { line: "see korvel-note:docs/a.md.", links: ["korvel-note:docs/a.md"] },
  { line: "(korvel-note:notes.md)", links: ["korvel-note:notes.md"] },
  { line: "korvel-note:a.md korvel-note:b.md", links: ["korvel-note:a.md", "korvel-note:b.md"] },
  { line: "korvel-note:a.txt(korvel-note:b.md)", links: ["korvel-note:b.md"] },
  { line: "xkorvel-note:notes.md", links: [] },
  { line: "korvel-note:../notes.md", links: [] },
  { line: "korvel-note: notes.md", links: [] },
])("$line holds $links", ({ line, links }) => {
  const found = findNoteLinks(line);
  expect(found.map(({ text }) => text)).toEqual(links);
  // The offsets must cut out the link itself: in the first case "see " puts start at 4, and the
  // closing full stop lies beyond end.
  expect(found.map(({ start, end }) => line.slice(start, end))).toEqual(links);
});
