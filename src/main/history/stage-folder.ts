import { constants } from "node:fs";
import { lstat, open } from "node:fs/promises";
import { hasErrorCode } from "../error-code";
import type { FileStatus } from "./folder-status";
import { wordsOf } from "./git-failures";
import { addFiles, setEntries } from "./git-index";
import { isLeftOut } from "./left-out";
import type { Repository } from "./repository";

/** What git says of a file that is not in the encoding that the project's ".gitattributes" tells. */
const ENCODED_OTHERWISE = /failed to encode|BOM is (?:required|prohibited)/;

/**
 * Brings an index from what git has staged to what a version of the folder holds. Gives the files
 * that are not in it whole: those that git cannot take in, and repositories inside.
 */
export async function stageFolder(
  repo: Repository,
  index: string,
  files: readonly FileStatus[],
): Promise<string[]> {
  const left = files.filter(({ path, isStaged }) => isStaged && isLeftOut(path));
  const taken = files.filter(({ path }) => !isLeftOut(path));
  const gone = taken.filter(({ isUnstaged, isThere }) => isUnstaged && !isThere);
  await setEntries(repo, index, [
    ...left.map(({ path, kept }) => ({ path, entry: kept })),
    ...gone.map(({ path }) => ({ path, entry: null })),
  ]);

  const changed = taken.filter(({ isUnstaged, isThere }) => isUnstaged && isThere);
  const notTaken = await addAllPossible(
    repo,
    index,
    changed.map(({ path }) => path),
  );
  const inside = taken.filter(({ isRepository, isThere }) => isRepository && isThere);
  return [...notTaken, ...inside.map(({ path }) => path)];
}

/** One file that git cannot take in must not keep all others from being kept. Gives such files. */
export async function addAllPossible(
  repo: Repository,
  index: string,
  paths: readonly string[],
): Promise<string[]> {
  try {
    return await addFiles(repo, index, paths);
  } catch (cause) {
    const answers = await Promise.all(paths.map((path) => isUnreadable(repo, path)));
    const unreadable = paths.filter((_, at) => answers[at]);
    if (unreadable.length > 0) {
      const others = paths.filter((_, at) => !answers[at]);
      return [...unreadable, ...(await addAllPossible(repo, index, others))];
    }
    if (!ENCODED_OTHERWISE.test(wordsOf(cause))) throw cause;
    if (paths.length === 1) return [...paths];
    const middle = Math.floor(paths.length / 2);
    return [
      ...(await addAllPossible(repo, index, paths.slice(0, middle))),
      ...(await addAllPossible(repo, index, paths.slice(middle))),
    ];
  }
}

/** It belongs to another account, or a program has put a pipe or the like in its place. */
async function isUnreadable({ placeOf }: Repository, path: string): Promise<boolean> {
  try {
    const found = await lstat(placeOf(path));
    if (found.isSymbolicLink() || found.isDirectory()) return false;
    if (!found.isFile()) return true;
    await (await open(placeOf(path), constants.O_RDONLY | (constants.O_NONBLOCK ?? 0))).close();
    return false;
  } catch (cause) {
    return hasErrorCode(cause, ["EACCES", "EPERM"]);
  }
}
