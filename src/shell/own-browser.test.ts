/*
 * Takes the browser copy through several starts in a temporary folder, with a fake in place of the
 * system's programs. The fake notes what it ran and does real work for `/bin/cp` alone, so a start
 * is judged by the program it yields and the number of copies it made.
 */
import { cpSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { temporaryFolder } from "../../test/temporary-folder";
import { createOwnBrowser } from "./own-browser";

/** An installed browser, and macOS' own programs as far as they matter here. */
function setUp(platform: NodeJS.Platform) {
  const home = temporaryFolder();
  const contents = join(home, "Chrome.app", "Contents");
  const names = join("Contents", "Resources", "de.lproj", "InfoPlist.strings");
  // The `..` takes the file name off again, so this makes `de.lproj` and not a folder called
  // `InfoPlist.strings`.
  mkdirSync(join(home, "Chrome.app", names, ".."), { recursive: true });
  writeFileSync(join(home, "Chrome.app", names), "Chrome");
  const update = (version: string) => writeFileSync(join(contents, "Info.plist"), version);
  update("1");

  let broken = "";
  const ran: string[] = [];
  const installed = `${contents}/MacOS/Google Chrome`;
  const browser = createOwnBrowser({
    platform,
    find: () => installed,
    folder: join(home, "browser"),
    async run(program, args) {
      if (program === broken) throw new Error(`${program} failed`);
      ran.push(program);
      const [, from = "", to = ""] = args;
      if (program === "/bin/cp") cpSync(from, to, { recursive: true });
    },
  });
  const start = async () => {
    ran.splice(0);
    await browser.prepare();
    return { program: browser.program(), copies: ran.filter((name) => name === "/bin/cp").length };
  };
  const breakProgram = (program: string) => {
    broken = program;
  };
  const copy = join(home, "browser", "Korvel.app");
  return { installed, copy, start, update, breakProgram };
}

test("on macOS Korvel runs a copy of the browser, made anew after each update", async () => {
  const { installed, copy, start, update, breakProgram } = setUp("darwin");
  const program = `${copy}/Contents/MacOS/Google Chrome`;
  // Signing comes after copying and before the mark is written. So the copy is made but not used,
  // and the next start makes it again although the version is still 1.
  breakProgram("/usr/bin/codesign");
  expect(await start()).toEqual({ program: installed, copies: 1 });
  breakProgram("");
  expect(await start()).toEqual({ program, copies: 1 });
  expect(await start()).toEqual({ program, copies: 0 });
  update("2");
  expect(await start()).toEqual({ program, copies: 1 });

  const resources = join(copy, "Contents", "Resources");
  expect(readFileSync(join(resources, "korvel.icns"), "latin1")).toMatch(/^icns/);
  expect(() => readFileSync(join(resources, "de.lproj", "InfoPlist.strings"))).toThrow("ENOENT");
});

// The path here has the form of a macOS application too, so it is the platform that prevents the
// copy.
test.each(["linux", "win32"] as const)("on %s it runs the browser itself", async (platform) => {
  const { installed, start } = setUp(platform);
  expect(await start()).toEqual({ program: installed, copies: 0 });
});
