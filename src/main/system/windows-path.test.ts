/*
 * Checks the text work behind the Windows path, without a registry: reading the printed value,
 * filling in variables and merging folder lists.
 */
import { expect, test } from "vitest";
import { expandWindowsVars, mergeWindowsPath, parseRegPath } from "./windows-path";

const PRINTED = `\r
HKEY_LOCAL_MACHINE\\SYSTEM\\CurrentControlSet\\Control\\Session Manager\\Environment\r
    Path    REG_EXPAND_SZ    %SystemRoot%\\system32;%Nowhere%\\x;C:\\Program Files\\Git\\cmd\\  \r
\r
`;

// Names of variables match in any case, and an unknown one stays as written.
test("the path that Windows keeps is read with the values of its variables", () => {
  expect(expandWindowsVars(parseRegPath(PRINTED), { SYSTEMROOT: "C:\\Windows" })).toBe(
    "C:\\Windows\\system32;%Nowhere%\\x;C:\\Program Files\\Git\\cmd\\",
  );
  expect(parseRegPath("ERROR: The system was unable to find the key.")).toBe("");
});

// Case, outer spaces and closing backslashes do not make a folder different.
test("each folder stands once on the merged path, as it is first written", () => {
  const machine = "C:\\Windows;C:\\Git\\cmd\\";
  const own = " c:\\git\\cmd ;;D:\\tools";
  expect(mergeWindowsPath([machine, "", own], "C:\\GIT\\CMD")).toBe(
    "C:\\Windows;C:\\Git\\cmd\\;D:\\tools",
  );
});
