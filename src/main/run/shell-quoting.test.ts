/*
 * Checks that quoted text survives a shell, and how double quotes become typographic ones. The
 * first test runs a real /bin/sh; the others compare strings.
 */
import { execFileSync } from "node:child_process";
import { expect, test } from "vitest";
import { quoted, quotedForPowerShell, typographicDoubleQuotes } from "./shell-quoting";

test.each(["plain", "", "it's", "'", `a "b" $HOME \`id\` \\ !x`, "two\nlines"])(
  "a shell hands on %j unchanged",
  (text) => {
    const said = execFileSync("/bin/sh", ["-c", `printf %s ${quoted(text)}`], { encoding: "utf8" });
    expect(said).toBe(text);
  },
);

// PowerShell also ends a single-quoted string at a curly single mark.
test("PowerShell gets each of its single marks doubled", () => {
  expect(quotedForPowerShell("a'b‘c’d‚e‛f\"g")).toBe("'a''b‘‘c’’d‚‚e‛‛f\"g'");
});

// The mark after a digit closes, though none was opened.
test.each([
  { text: 'say "hi" now', after: "say “hi” now" },
  { text: '"a" ("b") ["c"] {"d"}', after: "“a” (“b”) [“c”] {“d”}" },
  { text: '5" wide', after: "5” wide" },
])("$text becomes $after", ({ text, after }) => {
  expect(typographicDoubleQuotes(text)).toBe(after);
});
