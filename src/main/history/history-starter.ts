import { existsSync } from "node:fs";
import { realpath } from "node:fs/promises";
import { join } from "node:path";
import type { HistoryStart } from "../../../shared/contract/history";
import { describeError } from "../describe-error";
import { hasErrorCode } from "../error-code";
import { type GuardedFolder, guardedFolder } from "../fs/guarded-folder";
import { leadsToFolder } from "../fs/leads-to-folder";
import { createTurns } from "../turns";
import type { Checkpoints } from "./checkpoints";
import type { ExecGit } from "./exec-git";
import { GIT_PRESENT_BUT_UNUSABLE, ifAny, isUnsafeFolderError, wordsOf } from "./git-failures";
import type { GitSafety } from "./git-safety";
import { ignoreFolders } from "./ignore-folders";
import { PACKAGE_FOLDERS, TOOLS_FOLDERS } from "./left-out";
import { mendFirstFiles } from "./mend-after-crash";
import { holdsHome } from "./owners-home";
import { runGit } from "./run-git";
import { STOP_KEEPING_TITLE } from "./stop-tracking";

const TOOLS_HEADING = "# Left out by Korvel: its own folder, and the assistant's memory notes";
const PACKAGES_HEADING = "# Left out by Korvel: packages that each computer installs for itself";
/** What git ignores on this computer, whichever branch it is on. */
const GITS_LIST = "info/exclude";
const NO_HISTORY_HERE = /not a git repository|no such file or directory.*\.git/i;

type Needs = {
  execFileImpl: ExecGit;
  gitSafety: GitSafety;
  home: string;
  checkpoints: Pick<Checkpoints, "stopTracking" | "forget">;
};

/** Starts a history in a folder that has none, neither of its own nor around it. */
export function createHistoryStarter(needs: Needs) {
  const { execFileImpl, gitSafety, home, checkpoints } = needs;
  const inTurn = createTurns();
  const starts = new Map<string, Promise<HistoryStart>>();

  function start(folder: string): Promise<HistoryStart> {
    const outcome = inTurn(folder, () => startNow(folder));
    starts.set(folder, outcome);
    return outcome;
  }

  async function startNow(folder: string): Promise<HistoryStart> {
    const outcome = await ensure(folder);
    const { state } = outcome;
    if (state === "started") checkpoints.forget(folder);
    const isOwn = state === "started" || state === "already-keeping";
    if (isOwn) await leaveOutOfHistory(TOOLS_FOLDERS, leaveOutTools, folder);
    if (isOwn || state === "inside-a-bigger-folder") {
      await leaveOutOfHistory(PACKAGE_FOLDERS, leaveOutPackages, folder);
    }
    return outcome;
  }

  /** Not worth a failure: they are looked at again when the project is next opened. */
  async function leaveOutOfHistory(
    names: readonly string[],
    work: (folder: string) => Promise<void>,
    folder: string,
  ): Promise<void> {
    try {
      await work(folder);
    } catch (cause) {
      const what = names.join(" and ");
      console.error(`[korvel] could not leave ${what} out of the history`, describeError(cause));
    }
  }

  async function leaveOutTools(folder: string): Promise<void> {
    const lines = TOOLS_FOLDERS.map((name) => `/${name}/`);
    // Branches from before Korvel would take the folders in, and the way back would delete them.
    await ignoreFolders(await gitsOwnFolder(folder), GITS_LIST, TOOLS_HEADING, lines);
    await ignoreFolders(guardedFolder(folder), ".gitignore", TOOLS_HEADING, lines);
    await checkpoints.stopTracking(folder, TOOLS_FOLDERS, STOP_KEEPING_TITLE);
  }

  /** Where some are kept already, somebody may want it so, and would miss the new ones. */
  async function leaveOutPackages(folder: string): Promise<void> {
    const inside = PACKAGE_FOLDERS.map((name) => `:(top,glob)**/${name}/**`);
    const kept = (await git(folder, "ls-files", "-z", "--", ...inside)).split(/[/\0]/);
    const notKept = PACKAGE_FOLDERS.filter((name) => !kept.includes(name));
    const lines = notKept.map((name) => `${name}/`);
    await ignoreFolders(await gitsOwnFolder(folder), GITS_LIST, PACKAGES_HEADING, lines);
  }

  async function gitsOwnFolder(folder: string): Promise<GuardedFolder> {
    const place = await gitSafety.look(folder);
    if (!place) throw new Error("The history has gone again.");
    return guardedFolder(place.commonDir);
  }

  async function ensure(folder: string): Promise<HistoryStart> {
    if (!(await leadsToFolder(folder))) return { state: "folder-unavailable" };
    // Every other project in it would be inside a bigger folder from then on.
    if (await holdsHome(folder, home)) return { state: "folder-refused" };

    try {
      if (await gitSafety.wasCutOff(folder)) await mendFirstFiles(folder);
      const top = await topOf(folder);
      if (top !== null) {
        if ((await realpath(top)) === (await realpath(folder))) return { state: "already-keeping" };
        // Nothing around keeps a folder that it is told to ignore.
        if (!(await isIgnored(folder))) {
          const isTooBig = await holdsHome(top, home);
          return { state: isTooBig ? "folder-refused" : "inside-a-bigger-folder" };
        }
      }
    } catch (failure) {
      if (isUnsafeFolderError(failure)) return { state: "folder-refused" };
      const detail = wordsOf(failure);
      const cannotRun = hasErrorCode(failure, ["ENOENT"]) || GIT_PRESENT_BUT_UNUSABLE.test(detail);
      return cannotRun ? { state: "cannot-run-git" } : { state: "cannot-tell", detail };
    }

    try {
      // GitHub takes no repository of another kind.
      const kind = ["--object-format=sha1", "-b", "main"];
      // Of a damaged one the folder for hooks can lead elsewhere, where git would put its samples.
      await git(folder, "init", "--template=", ...kind);
      // What is left of a damaged one does not become whole by it.
      await git(folder, "rev-parse", "--git-dir");
      return { state: "started" };
    } catch (failure) {
      return { state: "could-not-start", detail: wordsOf(failure) };
    }
  }

  async function topOf(folder: string): Promise<string | null> {
    try {
      return (await git(folder, "rev-parse", "--show-toplevel")) || null;
    } catch (failure) {
      if (!isUnsafeFolderError(failure) && NO_HISTORY_HERE.test(wordsOf(failure))) return null;
      throw failure;
    }
  }

  async function isIgnored(folder: string): Promise<boolean> {
    if ((await ifAny(git(folder, "check-ignore", "--quiet", "."))) === null) return false;
    return (await git(folder, "ls-files", ".")) === "";
  }

  async function git(folder: string, ...args: string[]): Promise<string> {
    const invocation = await gitSafety.for(folder);
    const printed = await runGit(execFileImpl, { ...invocation, folder, args });
    return printed.replace(/\r?\n$/, "");
  }

  /** Starts another one where an assistant has deleted a history that Korvel keeps versions in. */
  async function startAgainIfGone(folder: string): Promise<void> {
    const outcome = await starts.get(folder);
    const wasOwn = outcome?.state === "started" || outcome?.state === "already-keeping";
    if (wasOwn && !existsSync(join(folder, ".git"))) await start(folder);
  }

  return {
    start,
    startAgainIfGone,
    /** Whether Korvel has given the folder its history, or is about to. */
    hasStarted: async (folder: string) => (await starts.get(folder))?.state === "started",
  };
}
