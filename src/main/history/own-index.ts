import { mkdir, rm } from "node:fs/promises";
import { dirname } from "node:path";
import { isNotThere } from "../fs/is-not-there";
import type { FileStatus } from "./folder-status";
import { ifAny, wordsOf } from "./git-failures";
import { copyIndex, indexOf, setEntries, stateOfGit } from "./git-index";
import type { Repository } from "./repository";

/** What git says of its index after a power failure. */
const DAMAGED = /index file|bad signature/i;

/**
 * Reads the folder by a copy of git's index, where git can note which files it has looked into, and
 * is in nobody's way. Also gives what git itself had written by then. Needs a turn.
 */
export async function withOwnIndex<Result>(
  repo: Repository,
  read: () => Promise<Result>,
): Promise<Result & { state: string }> {
  const state = await stateOfGit(repo);
  if (repo.memory.copied !== state) {
    await copyGitsIndex(repo);
    repo.memory.copied = state;
  }
  try {
    return { ...(await read()), state };
  } catch (cause) {
    if (!DAMAGED.test(wordsOf(cause))) throw cause;
    await startAnew(repo);
    return { ...(await read()), state };
  }
}

/** Makes an index of the newest version, with none of the work that git has staged since. */
export async function indexNewestVersion(
  repo: Repository,
  index: string,
  files: readonly FileStatus[],
): Promise<void> {
  await copyIndex(repo.ownIndex, index);
  const staged = files.filter(({ isStaged }) => isStaged);
  await setEntries(
    repo,
    index,
    staged.map(({ path, kept }) => ({ path, entry: kept })),
  );
}

async function copyGitsIndex(repo: Repository): Promise<void> {
  await mkdir(dirname(repo.ownIndex), { recursive: true });
  // A killed git leaves it behind, and would take no more notes.
  await rm(`${repo.ownIndex}.lock`, { force: true });
  try {
    await copyIndex(indexOf(repo), repo.ownIndex);
  } catch (cause) {
    if (!isNotThere(cause)) throw cause;
    await startAnew(repo);
  }
}

/** Git has to look into every file again then. */
export async function startAnew(repo: Repository): Promise<void> {
  await rm(repo.ownIndex, { force: true });
  const tip = await ifAny(repo.git(["rev-parse", "--verify", "--quiet", "HEAD"]));
  await repo.git(["read-tree", tip ?? "--empty"], { index: repo.ownIndex });
}
