/*
 * Checks the quoting of command-line words by running real shells, and the two functions for
 * PowerShell and Windows by their output alone. The four shells must be installed, or execFileSync
 * throws.
 */
import { execFileSync } from "node:child_process";
import { expect, test } from "vitest";
import { quoted, quotedForPowerShell, typographicDoubleQuotes } from "./shell-quoting";

const texts = [
  "plain",
  "",
  "it's",
  "'",
  `a "b" $HOME \`id\` !x ~ *`,
  "\\",
  "\\\\'\\n",
  "two\nlines",
];

test.each(["dash", "bash", "zsh", "fish"])("%s hands on every text unchanged", (shell) => {
  // printf repeats its format for each argument, so every text, the empty one too, comes back
  // followed by one bar.
  const line = `printf '%s|' ${texts.map(quoted).join(" ")}`;
  expect(execFileSync(shell, ["-c", line], { encoding: "utf8" })).toBe(`${texts.join("|")}|`);
});

test("PowerShell gets each of its single marks doubled", () => {
  expect(quotedForPowerShell("a'b‘c’d‚e‛f\"g")).toBe("'a''b‘‘c’’d‚‚e‛‛f\"g'");
});

// A mark opens at the start or after a space or opening bracket, and closes anywhere else, as in
// `5"`.
test.each([
  { text: 'say "hi" now', after: "say “hi” now" },
  { text: '"a" ("b") ["c"] {"d"}', after: "“a” (“b”) [“c”] {“d”}" },
  { text: '5" wide', after: "5” wide" },
])("$text becomes $after", ({ text, after }) => {
  expect(typographicDoubleQuotes(text)).toBe(after);
});
