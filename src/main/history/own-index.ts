import { mkdir, open, readdir, rm } from "node:fs/promises";
import { dirname, join } from "node:path";
import { isNotThere } from "../fs/is-not-there";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { currentVersion } from "./current-safe-copy";
import { toText } from "./file-name";
import type { FileStatus } from "./folder-status";
import { wordsOf } from "./git-failures";
import { copyIndex, indexOf, setEntries, stateOfGit } from "./git-index";
import type { HeldRepository, Repository } from "./repository";

/** What git says of its index after a power failure. */
const DAMAGED = /index file|bad signature/i;
/** How an index file marks the link to a repository inside. Other bytes can look the same. */
const LINK_MODE = Buffer.from([0, 0, 0xe0, 0]);
const PIECE_BYTES = 256 * 1024;

/**
 * Reads the folder by a copy of git's index, where git can note which files it has looked into, and
 * is in nobody's way. Also gives what git itself had written by then.
 */
export async function withOwnIndex<Result>(
  repo: HeldRepository,
  read: () => Promise<Result>,
): Promise<Result & { state: string }> {
  const state = await stateOfGit(repo);
  if (repo.memory.copied !== state) {
    await copyGitsIndex(repo);
    repo.memory.copied = state;
    repo.memory.links = null;
  }
  const readAll = async () => {
    await letGoOfFormerRepositories(repo);
    return { ...(await read()), state };
  };
  try {
    return await readAll();
  } catch (cause) {
    if (!DAMAGED.test(wordsOf(cause))) throw cause;
    await startAnew(repo);
    return readAll();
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

/**
 * The repositories inside of which the index tells only which version they were on. Those that the
 * project has declared stay out of it: they may not have been fetched yet.
 */
async function linksIn(repo: Repository): Promise<string[]> {
  // Most folders have none, and a list of all their files would take longer.
  if (!(await mayHaveLinks(repo.ownIndex))) return [];
  const entries = (await repo.listing(["ls-files", "--stage", "-z"], { index: repo.ownIndex }))
    .split("\0")
    .filter((entry) => entry.startsWith("160000 "));
  const declared = await readRegularTextFile(join(repo.root, ".gitmodules")).catch(() => null);
  const submodules = new Set(
    (declared ?? "")
      .split("\n")
      .flatMap((line) => /^\s*path\s*=(.*)/s.exec(line)?.[1]?.trim() ?? []),
  );
  return entries
    .map((entry) => entry.slice(entry.indexOf("\t") + 1))
    .filter((path) => !submodules.has(toText(path)));
}

/** Piece by piece, since fresh memory for a long index takes far more time than reading it. */
async function mayHaveLinks(index: string): Promise<boolean> {
  const piece = Buffer.allocUnsafe(PIECE_BYTES);
  const file = await open(index);
  try {
    for (let at = 0; ; ) {
      const { bytesRead } = await file.read(piece, { position: at });
      if (piece.subarray(0, bytesRead).includes(LINK_MODE)) return true;
      if (bytesRead < LINK_MODE.length) return false;
      // The mark can lie where two pieces meet.
      at += bytesRead - LINK_MODE.length + 1;
    }
  } finally {
    await file.close();
  }
}

/**
 * Once a repository inside has lost its own history, its files are the project's. Git would go on to
 * pass over them all.
 */
async function letGoOfFormerRepositories(repo: HeldRepository): Promise<void> {
  const links = repo.memory.links ?? (await linksIn(repo));
  const answers = await Promise.all(links.map((path) => hasOnlyFiles(repo, path)));
  const former = links.filter((_, at) => answers[at]);
  await setEntries(
    repo,
    repo.ownIndex,
    former.map((path) => ({ path, entry: null })),
  );
  repo.memory.links = links.filter((_, at) => !answers[at]);
}

/** Whether a folder where a repository was has none any more. */
export async function hasOnlyFiles({ placeOf }: Repository, path: string): Promise<boolean> {
  const names = await readdir(placeOf(path)).catch((): string[] => []);
  return names.length > 0 && !names.includes(".git");
}

async function copyGitsIndex(repo: HeldRepository): Promise<void> {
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
export async function startAnew(repo: HeldRepository): Promise<void> {
  repo.memory.links = null;
  await rm(repo.ownIndex, { force: true });
  const tip = await currentVersion(repo);
  await repo.git(["read-tree", tip ?? "--empty"], { index: repo.ownIndex });
}
