/*
 * Plays whole computers to the readiness logic: a platform, a row of answers from git, and an
 * installer that works or fails. One table covers the plain check, the other the asking, with the
 * number of waits and installer calls. Nothing is started or installed, and no real time passes.
 */
import { expect, test, vi } from "vitest";
import { createGitReadiness } from "./git-readiness";
import type { InstallerStart } from "./installer-start";

const failure = (message: string, more = {}) => Object.assign(new Error(message), more);
const MISSING = failure("spawn git ENOENT", { code: "ENOENT" });
/**
 * Here a program does start and exits with code 1, yet it has to count as missing, so that a Mac
 * offers its tools.
 */
const WITHOUT_TOOLS = failure("Command failed: git --version", {
  code: 1,
  stdout: "",
  stderr: "xcrun: error: invalid active developer path (/Library/Developer/CommandLineTools)",
});
/**
 * A git that was stopped for being slow may well be installed. It must come out as unknown, not as
 * missing, or an installer would be offered for it.
 */
const SLOW = failure("Command failed: git --version", { killed: true, signal: "SIGTERM" });
const GIT = "git version 2.45.1.windows.1\n";
const VERSION = { version: "2.45.1" };

type Computer = {
  platform: string;
  /** What one look at git after the other finds; the last one stays. */
  looks: (string | Error)[];
  hasGitBash?: boolean;
  hasWinget?: boolean;
  installer?: InstallerStart;
};

function setUp({ looks, hasGitBash = true, hasWinget = true, ...computer }: Computer) {
  const { platform, installer = { started: true } } = computer;
  const left = [...looks];
  // Resolves at once, so three minutes of looking pass in a moment, and it records each pause
  // asked for.
  const wait = vi.fn(async (_ms: number) => {});
  // One mock stands for both installers: the count tells that one was called, not which.
  const callInstaller = vi.fn(async () => installer);
  const readiness = createGitReadiness({
    platform,
    async probeGit() {
      // The last answer is not taken off the list, so a single entry answers all 61 looks of an
      // asking that runs out of time.
      const found = (left.length > 1 ? left.shift() : left[0]) ?? "";
      if (found instanceof Error) throw found;
      return found;
    },
    hasGitBash: () => hasGitBash,
    hasWinget: async () => hasWinget,
    installGitWithWinget: callInstaller,
    askForAppleTools: callInstaller,
    refreshPath: async () => {},
    wait,
  });
  return { ...readiness, wait, callInstaller };
}

test.each([
  { platform: "linux", looks: [GIT], state: "ready" },
  { platform: "linux", looks: [MISSING], state: "cannot-ask" },
  { platform: "linux", looks: [SLOW], state: "unknown" },
  { platform: "linux", looks: ["hello"], state: "unknown" },
  { platform: "darwin", looks: [WITHOUT_TOOLS], state: "can-ask" },
  { platform: "win32", looks: [GIT], state: "ready" },
  { platform: "win32", looks: [GIT], hasGitBash: false, state: "no-git-bash" },
  { platform: "win32", looks: [MISSING], state: "can-ask" },
  { platform: "win32", looks: [MISSING], hasWinget: false, state: "cannot-ask" },
])("$platform with $looks is $state", async ({ state, ...computer }) => {
  expect(await setUp(computer).check()).toMatchObject({ state });
});

const failed = { started: false, detail: "winget exited with code 5" } as const;
const noWinget = "winget is not on this computer.";

// With two failures and then git, the first look and the one after the first wait fail, and the
// second wait finds it: two waits. Where git never gets ready, the budget of 180,000 ms in steps
// of 3,000 ms gives 60. A failed installer gets one more look without a wait.
test.each([
  { platform: "darwin", looks: [GIT], outcome: { state: "nothing-to-ask", ...VERSION }, calls: 0 },
  { platform: "linux", looks: [MISSING], outcome: { detail: "spawn git ENOENT" }, calls: 0 },
  { platform: "darwin", looks: [WITHOUT_TOOLS, WITHOUT_TOOLS, GIT], outcome: VERSION, waits: 2 },
  { platform: "darwin", looks: [MISSING], outcome: { state: "not-finished" }, waits: 60 },
  { platform: "win32", looks: [MISSING, GIT], outcome: { state: "ready", ...VERSION }, waits: 1 },
  { platform: "win32", looks: [MISSING, GIT], installer: failed, outcome: { state: "ready" } },
  { platform: "win32", looks: [MISSING], installer: failed, outcome: { detail: failed.detail } },
  {
    platform: "win32",
    looks: [GIT],
    hasGitBash: false,
    outcome: { state: "not-finished" },
    waits: 60,
  },
  {
    platform: "win32",
    looks: [MISSING],
    hasWinget: false,
    outcome: { detail: noWinget },
    calls: 0,
  },
])("$platform with $looks is asked: $outcome", async (row) => {
  // A row that names neither number still claims something: the installer was called once, and
  // nobody waited.
  const { outcome, waits = 0, calls = 1, ...computer } = row;
  const { ask, wait, callInstaller } = setUp(computer);
  expect(await ask()).toMatchObject(outcome);
  expect(wait.mock.calls).toEqual(Array(waits).fill([3000]));
  expect(callInstaller).toHaveBeenCalledTimes(calls);
});
