import { constants, existsSync } from "node:fs";
import { copyFile, lstat, readFile, rm, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { describeError } from "../describe-error";
import { hasErrorCode } from "../error-code";
import { ifThere } from "../fs/if-there";
import { renamePatiently } from "../fs/rename-patiently";
import { copyIndex, indexOf, stateOfGit, tablesOf } from "./git-index";
import { holdOffCleanUp } from "./hold-off-clean-up";
import { packNowAndThen } from "./pack-versions";
import { branchIn } from "./reference-name";
import type { Repository } from "./repository";

/** A git that works holds a lock for less: what stays was left by one that was killed. */
export const LOCK_PATIENCE_MS = 5000;
const MOST_TRIES = 10;
const READ_AGAIN = "korvel.git.read-again";

const lockOf = (repo: Repository) => `${indexOf(repo)}.lock`;

/**
 * Runs work that puts a version in place while no other git can write the index or change branch.
 * Fails when one has done so since `state` was read; `untilGitRests` then does everything anew.
 */
export async function withIndexLock<Result>(
  repo: Repository,
  state: string,
  work: (putInPlace: (index: string) => Promise<void>) => Promise<Result>,
): Promise<Result> {
  const lock = lockOf(repo);
  await take(repo, lock);
  try {
    await clearBranch(repo);
    if ((await stateOfGit(repo)) !== state) {
      throw readAgain(new Error("Another git has written meanwhile"));
    }
    return await work(async (index) => {
      try {
        await replaceIndex(repo, index);
      } catch (cause) {
        // The version counts more than what git believes to be staged.
        console.error("[korvel] git's index could not follow the version", describeError(cause));
      }
    });
  } finally {
    await rm(lock, { force: true });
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

/** For a command of git's own that writes the index or moves a branch: it would fail at any lock. */
export async function clearLocks(repo: Repository): Promise<void> {
  await clear(lockOf(repo));
  await clearBranch(repo);
}

/**
 * Ours holds what the index does. A git that was only slow, and finds it in the place of its own lock,
 * then puts nothing worse there.
 */
async function take(repo: Repository, lock: string): Promise<void> {
  while (true) {
    try {
      if (existsSync(indexOf(repo))) await copyFile(indexOf(repo), lock, constants.COPYFILE_EXCL);
      else await writeFile(lock, "", { flag: "wx" });
      return;
    } catch (cause) {
      if (!hasErrorCode(cause, ["EEXIST"])) throw cause;
      await clear(lock);
    }
  }
}

async function clearBranch(repo: Repository): Promise<void> {
  const { gitDir, commonDir } = repo;
  const branch = branchIn(await readFile(join(gitDir, "HEAD"), "utf8"));
  const places = [join(gitDir, "HEAD"), branch && join(commonDir, branch), tablesOf(repo)];
  for (const place of places) if (place) await clear(`${place}.lock`);
}

/** Waits until a lock is gone, or takes it away. */
async function clear(lock: string): Promise<void> {
  while (true) {
    const found = await ifThere(lstat(lock));
    if (!found) return;
    if (Math.abs(Date.now() - found.mtimeMs) > LOCK_PATIENCE_MS) {
      return rm(lock, { recursive: true, force: true });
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
