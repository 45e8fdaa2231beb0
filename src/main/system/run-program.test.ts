/*
 * Runs small shell scripts as real programs through runProgram and checks each kind of outcome:
 * ok, failed, missing and late. The tests of the time limit fake only the timers, so ten minutes
 * pass at once while processes and pipes stay real. Named pipes tell them when a child is running.
 */
import { execFileSync } from "node:child_process";
import { open, readFile } from "node:fs/promises";
import { join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";
import { programsOnPath } from "../../../test/programs-on-path";
import { temporaryFolder } from "../../../test/temporary-folder";
import { runProgram } from "./run-program";

const timeoutMs = 600_000;

// Trimmed error output goes first, so "why" wins over "out"; standard output serves only when
// there is none. A program ended by a signal has no exit code.
test.each([
  { does: 'echo "$1"; pwd >&2', outcome: { state: "ok", stdout: "a b\n" } },
  {
    does: "echo out; echo ' why ' >&2; exit 3",
    outcome: { state: "failed", said: "why", code: 3, signal: null },
  },
  {
    does: "echo out; exit 1",
    outcome: { state: "failed", said: "out", code: 1, signal: null },
  },
  { does: "kill -9 $$", outcome: { state: "failed", said: "", code: null, signal: "SIGKILL" } },
])("$does: $outcome", async ({ does, outcome }) => {
  const program = { name: "tool", args: ["a b"], cwd: temporaryFolder(), timeoutMs };
  expect(await runProgram({ ...program, env: programsOnPath({ tool: does }) })).toEqual(outcome);
});

// Starting a process gives ENOENT for a missing program and for a missing working folder alike, so
// only a look at the folder tells them apart.
test("a program is missing only where the folder to run it in is there", async () => {
  const folder = temporaryFolder();
  const tool = { name: "no-such-tool", args: [], env: { PATH: folder }, timeoutMs };
  expect(await runProgram({ ...tool, cwd: folder })).toEqual({ state: "missing" });
  const gone = await runProgram({ ...tool, cwd: join(folder, "gone") });
  expect(gone).toMatchObject({ state: "failed", said: expect.stringContaining("ENOENT") });
});

test("a program that takes too long ends with what it has started", async () => {
  const cwd = temporaryFolder();
  execFileSync("mkfifo", [join(cwd, "held")]);
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());

  const env = programsOnPath({ tool: "sleep 600 > held & wait" });
  const outcome = runProgram({ name: "tool", args: [], cwd, env, timeoutMs });
  // A pipe opens as soon as it has a writer, and is read to its end when the writer has ended.
  const held = await open(join(cwd, "held"));
  // Must come after the pipe has opened, or the limit could pass before the script has started its
  // sleep.
  vi.advanceTimersByTime(timeoutMs);
  expect(await outcome).toEqual({ state: "late", said: "" });
  // This would hang if the sleep had outlived the tool.
  await held.readFile();
  await held.close();
});

test("what a program has left running elsewhere does not keep Korvel waiting for ever", async () => {
  const cwd = temporaryFolder();
  execFileSync("mkfifo", [join(cwd, "pid")]);
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());

  // setsid moves the sleep out of the tool's process group while it still holds the output pipes.
  // The run can end only because its ends of those pipes are destroyed.
  const env = programsOnPath({ tool: "setsid sh -c 'echo $$ > pid; exec sleep 600' & wait" });
  const outcome = runProgram({ name: "tool", args: [], cwd, env, timeoutMs });
  // exec keeps the process id, so this is the number of the sleep, which the test has to end
  // itself.
  const pid = Number(await readFile(join(cwd, "pid"), "utf8"));
  onTestFinished(() => void process.kill(pid, "SIGKILL"));
  vi.advanceTimersByTime(timeoutMs);
  expect(await outcome).toEqual({ state: "late", said: "" });
});
