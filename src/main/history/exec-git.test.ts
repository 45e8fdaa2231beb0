/*
 * Runs `execGit` with real shell processes in place of git, to pin down what its callers build on:
 * what a failure carries, how a time-out is recognised, and how output can be cut off early.
 * Windows is imitated by passing another `system`, so its branches run here as well.
 */
import { writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { PATIENCE_MS, until } from "../../../test/until";
import { execGit, isGitTimeout } from "./exec-git";

const options = { cwd: ".", env: process.env, timeout: PATIENCE_MS };
/**
 * Resolves with the failure instead of rejecting, so a test can look at it. Without a `system`
 * argument the real one applies.
 */
const sh = (script: string, more = {}, ...system: [Parameters<typeof execGit>[3]?]) =>
  execGit("/bin/sh", ["-c", script], { ...options, ...more }, ...system).catch(
    (failure) => failure,
  );

test("a failure tells what was said before it", async () => {
  expect(await sh("echo out; echo é >&2; exit 3")).toMatchObject({
    code: 3,
    stdout: "out\n",
    stderr: "é\n",
  });
});

test("a time-out is told from output that was too long", async () => {
  // A busy computer may not even start the shell in time.
  const late = await until(async () => {
    // `exec` replaces the shell, so the signal reaches `sleep` itself. If the shell had not
    // printed yet, `until` tries again.
    const failure = await sh("echo out; exec sleep 600", { timeout: 200 });
    expect(failure).toMatchObject({ killed: true, signal: "SIGTERM", stdout: "out\n" });
    return failure;
  });
  expect(isGitTimeout(late)).toBe(true);

  // Node ends this process too, so only the error code sets it apart from a time-out.
  const long = await sh("exec yes", { maxBuffer: 1000 });
  expect(long).toMatchObject({ code: "ERR_CHILD_PROCESS_STDIO_MAXBUFFER" });
  expect(isGitTimeout(long)).toBe(false);
});

test("what prints without end is ended once that is enough, and nothing has failed", async () => {
  let printed = "";
  const isEnough = (piece: string) => {
    printed += piece;
    return printed.length > 100_000;
  };
  const { stdout } = await execGit("/bin/sh", ["-c", "exec yes"], { ...options, isEnough });
  // More may arrive between the kill and the end, and `isEnough` no longer hears it; the output
  // can therefore be longer than `printed`.
  expect(stdout.startsWith(printed)).toBe(true);
});

test("on Windows a time-out ends the whole tree, and is known although no signal ended git", async () => {
  // As with the system's own command, git ends with an exit status.
  const script = "trap 'exit 1' TERM; echo $$; while :; do sleep 0.01; done";
  const late = await until(async () => {
    const killTree = vi.fn();
    // The mocked `killTree` ends nothing. The ordinary kill that follows it sets off the trap, and
    // the shell exits with 1.
    const failure = await sh(script, { timeout: 200 }, { platform: "win32", killTree });
    expect(failure).toMatchObject({ code: 1, killed: true, signal: "SIGTERM" });
    // The script prints its own process id, which must be the one whose tree was to be ended, and
    // just once.
    expect(killTree.mock.calls).toEqual([[Number(failure.stdout)]]);
    return failure;
  });
  expect(isGitTimeout(late)).toBe(true);
});

test("a program in the project's own folder is not taken for git on Windows", async () => {
  const cwd = temporaryFolder();
  writeFileSync(join(cwd, "git.exe"), "");
  // The `git.exe` made here lies in the working folder, while the search goes by the path alone.
  const system = { platform: "win32", killTree: () => {} };
  await expect(execGit("git", ["--version"], { ...options, cwd }, system)).rejects.toMatchObject({
    code: "ENOENT",
  });
});
