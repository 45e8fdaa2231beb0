/*
 * Pins down how the search path is found in an environment, replaced, cleaned of relative places
 * and searched for a program. Platform, environment and file check are passed in, so the Windows
 * cases run on any system.
 */
import { expect, test } from "vitest";
import { absolutePlaces, pathKey, whichOnPath, withPath } from "./program-path";

// The first key that spells PATH in any case wins, and withPath drops its other spellings. PATHEXT
// must survive.
test.each([
  { env: { Path: "a", PATH: "b", HOME: "h" }, key: "Path", after: { HOME: "h", Path: "new" } },
  { env: { HOME: "h", PATH: "b", path: "a" }, key: "PATH", after: { HOME: "h", PATH: "new" } },
  { env: { PATHEXT: ".EXE" }, key: "PATH", after: { PATHEXT: ".EXE", PATH: "new" } },
])("of $env the search path is $key", ({ env, key, after }) => {
  expect(pathKey(env)).toBe(key);
  expect(withPath(env, "new")).toStrictEqual(after);
});

// An empty entry counts as relative too: a POSIX shell reads it as the current folder.
test.each([
  { platform: "linux", path: "./bin:/bin::node_modules/.bin:/usr/bin:", places: "/bin:/usr/bin" },
  { platform: "win32", path: ".;C:\\Git;bin;", places: "C:\\Git" },
])("$places are the absolute places of $path", ({ platform, path, places }) => {
  expect(absolutePlaces(path, platform)).toBe(places);
});

const files = [
  "C:\\npm\\railway",
  "C:\\npm\\railway.cmd",
  "C:\\tools\\railway.exe",
  "C:\\tools\\both.cmd",
  "C:\\tools\\both.exe",
  "/usr/bin/railway",
  "/opt/bin/railway",
];
const exists = (path: string) => files.includes(path);

// Folders go before endings: railway.cmd in the first folder beats railway.exe in the second.
// Within one folder the order of the endings decides, so both.exe beats both.cmd.
test.each([
  { platform: "win32", path: ";C:\\npm;C:\\tools", name: "railway", found: "C:\\npm\\railway.cmd" },
  { platform: "win32", path: "C:\\tools", name: "both", found: "C:\\tools\\both.exe" },
  {
    platform: "win32",
    path: "C:\\npm;C:\\tools",
    pathext: ".EXE;;",
    name: "railway",
    found: "C:\\tools\\railway.exe",
  },
  { platform: "win32", path: "", name: "railway", found: null },
  {
    platform: "linux",
    path: "/bin::/opt/bin:/usr/bin",
    name: "railway",
    found: "/opt/bin/railway",
  },
  { platform: "darwin", path: "/bin", name: "railway", found: null },
])("$platform finds $name on $path: $found", ({ name, found, ...search }) => {
  expect(whichOnPath(name, { ...search, exists })).toBe(found);
});
