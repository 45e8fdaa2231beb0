import { constants } from "node:fs";
import { lstat, open } from "node:fs/promises";
import { hasErrorCode } from "../error-code";
import { whyNotWritten } from "../fs/why-not-written";
import type { FileStatus } from "./folder-status";
import { wordsOf } from "./git-failures";
import { addFiles, setEntries } from "./git-index";
import { ordinaryFiles } from "./leave-bytes-alone";
import { isLeftOut } from "./left-out";
import type { Repository } from "./repository";

const ATTRIBUTES = /(?:^|\/)\.gitattributes$/;
/** With more it is not the files that are at fault. */
const MOST_IMPOSSIBLE = 20;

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

  // What another git has staged it may have changed on the way.
  const changed = taken.filter(
    ({ isUnstaged, isStaged, isThere }) => (isUnstaged || isStaged) && isThere,
  );
  const paths = new Set(changed.map(({ path }) => path));
  const lookedInto = new Set(
    changed.filter(({ isUnstaged }) => !isUnstaged).map(({ path }) => path),
  );
  if ([...changed, ...gone].some(({ path }) => ATTRIBUTES.test(path))) {
    // Files that nobody has touched can come back otherwise from now on.
    for (const path of (await ordinaryFiles(repo, index)).keys()) {
      if (isLeftOut(path)) continue;
      paths.add(path);
      lookedInto.add(path);
    }
  }
  const notTaken = await addAllPossible(repo, index, [...paths], lookedInto);
  const inside = taken.filter(({ isRepository, isThere }) => isRepository && isThere);
  return [...notTaken, ...inside.map(({ path }) => path)];
}

/** One file that git cannot take in must not keep all others from being kept. Gives such files. */
export async function addAllPossible(
  repo: Repository,
  index: string,
  paths: readonly string[],
  lookedInto?: ReadonlySet<string>,
): Promise<string[]> {
  const impossible: string[] = [];

  async function add(some: readonly string[]): Promise<string[]> {
    try {
      return await addFiles(repo, index, some, lookedInto);
    } catch (cause) {
      if (!isAboutOneOf(some, cause)) throw cause;
      const answers = await Promise.all(some.map((path) => isUnreadable(repo, path)));
      const unreadable = some.filter((_, at) => answers[at]);
      if (unreadable.length > 0) {
        return [...unreadable, ...(await add(some.filter((_, at) => !answers[at])))];
      }
      if (some.length === 1) {
        if (impossible.push(...some) > MOST_IMPOSSIBLE) throw cause;
        return [...some];
      }
      const middle = Math.floor(some.length / 2);
      return [...(await add(some.slice(0, middle))), ...(await add(some.slice(middle)))];
    }
  }
  return add(paths);
}

/** Git named it although there is room, or ended on one that kept getting shorter. */
function isAboutOneOf(paths: readonly string[], failure: unknown): boolean {
  if (!(failure instanceof Error) || whyNotWritten(failure) !== null) return false;
  if ("signal" in failure && failure.signal === "SIGBUS") return true;
  const said = wordsOf(failure);
  return paths.some((path) => said.includes(path));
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
