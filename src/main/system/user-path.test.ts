/*
 * Starts a real login shell in a temporary home folder and checks which path createUserPath takes
 * from it. An answer with at least one absolute folder is trusted; otherwise the process's own
 * PATH comes back without trust. Timers or clocks are faked where a test depends on time passing.
 */
import { execFileSync } from "node:child_process";
import { writeFileSync } from "node:fs";
import { open } from "node:fs/promises";
import { join } from "node:path";
import { afterEach, expect, onTestFinished, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createUserPath } from "./user-path";

afterEach(() => void vi.unstubAllEnvs());

/**
 * A login bash reads .bash_profile from HOME. The PATH set here is the one that the untrusted
 * cases expect back.
 */
function setUp(startUpFile: string, shell = "/bin/bash") {
  const home = temporaryFolder();
  writeFileSync(join(home, ".bash_profile"), startUpFile);
  vi.stubEnv("HOME", home);
  vi.stubEnv("SHELL", shell);
  vi.stubEnv("PATH", "/usr/bin:/bin");
  return home;
}

// The relative ./own is dropped. Neither a flood of 300,000 characters before the answer nor a
// background process that keeps the output open may spoil it.
test.each([
  { startUpFile: "export PATH=./own:/own:/bin" },
  { startUpFile: "export PATH=/own:/bin; head -c 300000 /dev/zero | tr '\\0' x" },
  { startUpFile: "export PATH=/own:/bin; sleep 20 &" },
])("the path is the one that the login shell sets: $startUpFile", async ({ startUpFile }) => {
  setUp(startUpFile);
  expect(await createUserPath()()).toEqual({ value: "/own:/bin", trusted: true });
});

test.each([
  { fault: "prints without end", startUpFile: "yes" },
  { fault: "leaves no path", startUpFile: "PATH=" },
  { fault: "is not there", startUpFile: "", shell: "/nowhere/bash" },
])("Korvel's own path serves when the shell $fault", async ({ startUpFile, shell }) => {
  setUp(startUpFile, shell);
  expect(await createUserPath()()).toEqual({ value: "/usr/bin:/bin", trusted: false });
});

// The newest exit listener is called by hand, because a real exit would end the test run too. It
// has to be the one that the start of the shell added last.
test.each([
  { moment: "after a while", wait: () => vi.advanceTimersByTime(5000) },
  { moment: "when Korvel ends", wait: () => process.listeners("exit").at(-1)?.call(process, 0) },
])("a shell that does not get ready is ended $moment, with what it started", async ({ wait }) => {
  const home = setUp('sleep 600 > "$HOME/held" & wait');
  execFileSync("mkfifo", [join(home, "held")]);
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());

  const asked = createUserPath()();
  // A pipe opens as soon as it has a writer, and is read to its end when the writer has ended.
  const held = await open(join(home, "held"));
  wait();
  expect(await asked).toEqual({ value: "/usr/bin:/bin", trusted: false });
  // Ends only when the sleep has gone as well, so a survivor would make the test hang.
  await held.readFile();
  await held.close();
});

test("the shell is asked again after half a minute, whatever the computer's clock says", async () => {
  const home = setUp('export PATH="/$(cat "$HOME/version")"');
  vi.useFakeTimers({ toFake: ["Date", "performance"] });
  onTestFinished(() => void vi.useRealTimers());
  const userPath = createUserPath();
  const readings: string[] = [];
  // The second reading comes 29,999 ms after the first and still gets the kept "/1". One more
  // millisecond makes it 30,000, so the shell is asked again and "/2" is never seen.
  for (const [version, passed] of [
    ["1", 0],
    ["2", 29_999],
    ["3", 1],
  ] as const) {
    writeFileSync(join(home, "version"), version);
    vi.advanceTimersByTime(passed);
    // Sets the date back each time; the age of the answer must not depend on it.
    vi.setSystemTime(0);
    readings.push((await userPath()).value);
  }
  expect(readings).toEqual(["/1", "/1", "/3"]);
});
