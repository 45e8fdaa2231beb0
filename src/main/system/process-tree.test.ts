/*
 * Checks that a taskkill command is built only on Windows and only for a positive whole number as
 * process id; the other cases give null.
 */
import { expect, test } from "vitest";
import { treeKillCommand } from "./process-tree";

/**
 * The folder follows from the SystemRoot that the test passes in below.
 */
const command = { file: "D:\\Win\\System32\\taskkill.exe", args: ["/pid", "42", "/t", "/f"] };

test.each([
  { platform: "win32", pid: 42, ends: command },
  { platform: "win32", pid: 0, ends: null },
  { platform: "win32", pid: -1, ends: null },
  { platform: "win32", pid: 4.2, ends: null },
  { platform: "win32", pid: undefined, ends: null },
  { platform: "darwin", pid: 42, ends: null },
  { platform: "linux", pid: 42, ends: null },
])("process $pid on $platform", ({ platform, pid, ends }) => {
  expect(treeKillCommand(platform, pid, { SystemRoot: "D:\\Win" })).toEqual(ends);
});
