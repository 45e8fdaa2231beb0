import { lstat, mkdir, readFile, rm } from "node:fs/promises";
import { join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { describeError } from "../describe-error";
import { hasErrorCode } from "../error-code";
import { isNotThere } from "../fs/is-not-there";
import { renamePatiently } from "../fs/rename-patiently";
import { copyIndex, indexOf, stateOfGit, tablesOf } from "./git-index";
import { holdOffCleanUp } from "./hold-off-clean-up";
import { packNowAndThen } from "./pack-versions";
import { branchIn } from "./reference-name";
import type { Repository } from "./repository";

/** A git that works holds its index for less, unless it was killed and left its lock. */
const PATIENCE_MS = 5000;
const MOST_TRIES = 10;
const READ_AGAIN = "korvel.git.read-again";

/**
 * Runs work that puts a version in place while no other git can write the index or change branch.
 * Fails when one has done so since `state` was read; `untilGitRests` then does everything anew.
 */
export async function withIndexLock<Result>(
  repo: Repository,
  state: string,
  work: (putInPlace: (index: string) => Promise<void>) => Promise<Result>,
): Promise<Result> {
  const lock = `${indexOf(repo)}.lock`;
  const isHeld = await take(lock);
  try {
    await clearBranch(repo);
    if ((await stateOfGit(repo)) !== state) {
      throw readAgain(new Error("Another git has written meanwhile"));
    }
    return await work(async (index) => {
      try {
        if (!isHeld) throw new Error(`${lock} has been there for long`);
        await replaceIndex(repo, index);
      } catch (cause) {
        // The version counts more than what git believes to be staged.
        console.error("[korvel] git's index could not follow the version", describeError(cause));
      }
    });
  } finally {
    if (isHeld) await rm(lock, { recursive: true, force: true });
  }
}

/** For work in `untilGitRests` whose reading of the folder no longer holds. */
export function readAgain(cause: unknown): Error {
  return Object.assign(new Error("The folder has to be read again", { cause }), {
    code: READ_AGAIN,
  });
}

export async function untilGitRests<Result>(
  repo: Repository,
  work: () => Promise<Result>,
): Promise<Result> {
  for (let tries = 1; ; tries++) {
    try {
      const result = await holdOffCleanUp(repo, work);
      void packNowAndThen(repo);
      return result;
    } catch (cause) {
      if (tries === MOST_TRIES || !hasErrorCode(cause, [READ_AGAIN])) throw cause;
    }
  }
}

/**
 * To git anything at that place is a lock. Ours is a folder, which can be made in one step and tells
 * after a crash whose it was.
 */
async function take(lock: string): Promise<boolean> {
  while (true) {
    try {
      await mkdir(lock);
      return true;
    } catch (cause) {
      if (!hasErrorCode(cause, ["EEXIST"])) throw cause;
    }
    const stays = await waitFor(lock);
    if (stays === "file") return false;
    if (stays === "folder") await rm(lock, { recursive: true, force: true });
  }
}

/** A branch is locked for a moment only: what stays was left by a git that was killed. */
async function clearBranch(repo: Repository): Promise<void> {
  const { gitDir, commonDir } = repo;
  const branch = branchIn(await readFile(join(gitDir, "HEAD"), "utf8"));
  const places = [join(gitDir, "HEAD"), branch && join(commonDir, branch), tablesOf(repo)];
  for (const place of places) {
    const lock = `${place}.lock`;
    if (place && (await waitFor(lock))) await rm(lock, { force: true });
  }
}

/** Until nothing is there any more, or until it has been there for too long. */
async function waitFor(lock: string): Promise<"file" | "folder" | null> {
  while (true) {
    const found = await lstat(lock).catch((cause) => {
      if (isNotThere(cause)) return null;
      throw cause;
    });
    if (!found) return null;
    if (Math.abs(Date.now() - found.mtimeMs) > PATIENCE_MS) {
      return found.isDirectory() ? "folder" : "file";
    }
    await wait(50);
  }
}

async function replaceIndex(repo: Repository, index: string): Promise<void> {
  const beside = `${indexOf(repo)}.korvel`;
  // Of a killed Korvel.
  await rm(beside, { force: true });
  await copyIndex(index, beside);
  await renamePatiently(beside, indexOf(repo));
}
