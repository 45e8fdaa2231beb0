import { constants } from "node:fs";
import { open } from "node:fs/promises";
import { hasErrorCode } from "../error-code";
import type { FileStatus } from "./folder-status";
import { addFiles, setEntries } from "./git-index";
import { isLeftOut } from "./left-out";
import type { Repository } from "./repository";

/**
 * Brings an index from what git has staged to what a version of the folder holds. Gives the files
 * that are not in it whole: those that cannot be read, and repositories inside.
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
  const unreadable = await addReadableFiles(
    repo,
    index,
    changed.map(({ path }) => path),
  );
  const inside = taken.filter(({ isRepository, isThere }) => isRepository && isThere);
  return [...unreadable, ...inside.map(({ path }) => path)];
}

/** One file that belongs to another account must not keep all others from being kept. */
async function addReadableFiles(
  repo: Repository,
  index: string,
  paths: readonly string[],
): Promise<string[]> {
  try {
    await addFiles(repo, index, paths);
    return [];
  } catch (cause) {
    const answers = await Promise.all(paths.map((path) => isForbidden(repo, path)));
    const forbidden = paths.filter((_, at) => answers[at]);
    if (forbidden.length === 0) throw cause;
    const others = paths.filter((_, at) => !answers[at]);
    await addFiles(repo, index, others);
    return forbidden;
  }
}

async function isForbidden({ placeOf }: Repository, path: string): Promise<boolean> {
  try {
    await (await open(placeOf(path), constants.O_RDONLY | (constants.O_NONBLOCK ?? 0))).close();
    return false;
  } catch (cause) {
    return hasErrorCode(cause, ["EACCES", "EPERM"]);
  }
}
