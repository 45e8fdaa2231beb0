/*
 * Compares the whole command line for PowerShell and for a POSIX shell. Both folders contain an
 * apostrophe, which the first doubles and the second closes, escapes and reopens.
 */
import { expect, test } from "vitest";
import { pathWithNodeFirst } from "./path-with-node-first";

test.each([
  {
    shell: "C:\\Program Files\\PowerShell\\7\\pwsh.exe",
    binDir: "C:\\Ana's\\node",
    line: "$env:Path = 'C:\\Ana''s\\node' + ';' + $env:Path; npm run dev",
  },
  {
    shell: "/bin/zsh",
    binDir: "/Users/ana's/node",
    line: `export PATH='/Users/ana'\\''s/node':"$PATH"; npm run dev`,
  },
])("$shell gets $line", ({ shell, binDir, line }) => {
  expect(pathWithNodeFirst(binDir, "npm run dev", shell)).toBe(line);
});
