/*
 * Holds the expected places of a Python environment against one that the local Python really
 * makes, and against fixed Windows paths that need no Windows to compare.
 */
import { execFileSync } from "node:child_process";
import { existsSync } from "node:fs";
import { expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { pythonCandidates, venvPaths } from "./python-places";

test("finds what Python itself puts into a new environment", () => {
  const folder = temporaryFolder();
  const { dir, bin, python, pip } = venvPaths(folder, process.platform);
  const [first] = pythonCandidates(process.platform);
  if (!first) throw new Error("No Python to try");
  // Without pip the environment is made faster and needs no bundled installer, so the pip path is
  // compared as text below and not looked up on disk.
  execFileSync(first.command, [...first.args, "-m", "venv", "--without-pip", dir]);
  // Run from inside an environment, `sys.prefix` is that environment's own folder; `print` adds
  // the line break.
  expect(execFileSync(python, ["-c", "import sys; print(sys.prefix)"], { encoding: "utf8" })).toBe(
    `${dir}\n`,
  );
  expect([existsSync(bin), pip]).toEqual([true, `${bin}/pip`]);
});

test("follows the rules of Windows", () => {
  expect(venvPaths("C:\\my app", "win32")).toEqual({
    dir: "C:\\my app\\.venv",
    bin: "C:\\my app\\.venv\\Scripts",
    python: "C:\\my app\\.venv\\Scripts\\python.exe",
    pip: "C:\\my app\\.venv\\Scripts\\pip.exe",
  });
  expect(
    pythonCandidates("win32").map(({ command, args }) => [command, ...args].join(" ")),
  ).toEqual(["py -3", "python", "python3"]);
});
