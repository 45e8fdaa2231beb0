import { lstat, mkdir, rename, rm } from "node:fs/promises";
import { setTimeout as wait } from "node:timers/promises";
import { describeError } from "../describe-error";
import { hasErrorCode } from "../error-code";
import { isNotThere } from "../fs/is-not-there";
import { copyIndex, indexOf, stateOfGit } from "./git-index";
import type { Repository } from "./repository";

/** A git that works holds its index for less, unless it was killed and left its lock. */
const PATIENCE_MS = 5000;
const MOST_TRIES = 10;
const GIT_HAS_MOVED = "korvel.git.has-moved";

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
    if ((await stateOfGit(repo)) !== state) {
      throw Object.assign(new Error("Another git has written meanwhile"), { code: GIT_HAS_MOVED });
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

export async function untilGitRests<Result>(work: () => Promise<Result>): Promise<Result> {
  for (let tries = 1; ; tries++) {
    try {
      return await work();
    } catch (cause) {
      if (tries === MOST_TRIES || !hasErrorCode(cause, [GIT_HAS_MOVED])) throw cause;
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

    const found = await lstat(lock).catch((cause) => {
      if (isNotThere(cause)) return null;
      throw cause;
    });
    if (found && Math.abs(Date.now() - found.mtimeMs) > PATIENCE_MS) {
      if (!found.isDirectory()) return false;
      await rm(lock, { recursive: true, force: true });
    } else if (found) await wait(50);
  }
}

async function replaceIndex(repo: Repository, index: string): Promise<void> {
  const beside = `${indexOf(repo)}.korvel`;
  await copyIndex(index, beside);
  await rename(beside, indexOf(repo));
}
