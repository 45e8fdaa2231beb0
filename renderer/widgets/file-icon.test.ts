import { expect, test } from "vitest";
import { fileIcon } from "./file-icon";

test.each([
  ["App.TSX", "TSX", "here"],
  ["schema.SQL", "SQL", "good"],
  ["vite.config.mjs", "JS", "attn"],
  ["Makefile", null, "muted"],
  ["notes.", null, "muted"],
  [".env", null, "muted"],
  ["a.constructor", null, "muted"],
  ["release.old/README", null, "muted"],
])("%s has the badge %s, %s", (name, label, tone) => {
  expect(fileIcon(name)).toEqual({ label, tone });
});
