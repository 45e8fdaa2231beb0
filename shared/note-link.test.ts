/*
 * Checks which links give a note's name and which give null. The limit of 512 holds for the name
 * with its ending: 509 letters and ".md" just fit, 510 do not.
 */
import { expect, test } from "vitest";
import { noteNameFromLink } from "./note-link";

test.each([
  { text: "korvel-note:plan.md", name: "plan.md" },
  { text: "korvel-note:docs/My%20plan.MD", name: "docs/My plan.MD" },
  { text: `korvel-note:${"n".repeat(509)}.md`, name: `${"n".repeat(509)}.md` },
  { text: `korvel-note:${"n".repeat(510)}.md`, name: null },
  { text: "Korvel-note:plan.md", name: null },
  { text: "korvel-note:plan.txt", name: null },
  { text: "korvel-note:", name: null },
  { text: "korvel-note:/plan.md", name: null },
  { text: "korvel-note:../plan.md", name: null },
  { text: "korvel-note:docs//plan.md", name: null },
  { text: "korvel-note:docs%2F..%2Fplan.md", name: null },
  { text: "korvel-note:C%3Aplan.md", name: null },
  { text: "korvel-note:docs%5Cplan.md", name: null },
  { text: "korvel-note:plan%0A.md", name: null },
  { text: "korvel-note:plan%.md", name: null },
  { text: "korvel-note:plan.md?raw", name: null },
])("$text names $name", ({ text, name }) => {
  // Names are checked after decoding, so `docs%2F..%2Fplan.md` is refused for its ".." part;
  // `plan%.md` cannot be decoded at all.
  expect(noteNameFromLink(text)).toBe(name);
});
