/*
 * Gives endsInDraft screens whose last row is the cursor's, and expects a draft only where the
 * input there holds text or begins with "!".
 */
import { expect, test } from "vitest";
import { endsInDraft } from "./ends-in-draft";

const FRAME = "──────────";

// Two spaces before "old page" keep it from counting as a first row, so the search goes back to "›
// delete the"; "› 1. Yes" is reached likewise, but its number rules it out.
test.each([
  { rows: ["❯ an earlier request", "● Done", FRAME, "❯ "], isDraft: false },
  { rows: ["› an earlier request", "", "• Done", "", "›"], isDraft: false },
  { rows: [FRAME, "❯ delete the"], isDraft: true },
  { rows: ["▄▄▄▄", " > delete the"], isDraft: true },
  { rows: ["╭────╮", "│ > delete the"], isDraft: true },
  { rows: ["• Done", "", "› delete the", "", "  old page"], isDraft: true },
  { rows: [FRAME, "❯ delete the", ""], isDraft: true },
  { rows: ["> an earlier request", "Done.", ""], isDraft: false },
  { rows: [FRAME, "! "], isDraft: true },
  // Its cursor stands under the input, where nothing tells what is in it.
  { rows: [FRAME, "> delete the", FRAME, "  ? for shortcuts"], isDraft: false },
  { rows: ["Run it?", "› 1. Yes", "  2. No", "", "  Press enter to confirm"], isDraft: false },
  { rows: ["> an earlier request", FRAME, "Run it?", " "], isDraft: false },
])("$rows ends in a draft: $isDraft", ({ rows, isDraft }) => {
  expect(endsInDraft(rows)).toBe(isDraft);
});
