import { existsSync } from "node:fs";
import { join } from "node:path";
import type { FolderStatus } from "./folder-status";
import { ifAny, unsafeFolder, wordsOf } from "./git-failures";
import { copyIndex, setEntries, writeTree } from "./git-index";
import { readAgain } from "./index-lock";
import { startAnew } from "./own-index";
import type { FileLeftOut } from "./read-folder";
import type { HeldRepository, Repository } from "./repository";
import { addAllPossible, stageFolder } from "./stage-folder";

type Reading = Pick<FolderStatus, "files" | "tip"> & { leftOut: FileLeftOut[] };

/**
 * Writes the folder into git as it was read, by an index of its own. Gives the tree, or null where all is as
 * in the newest version, and the files that it does not hold as they are.
 */
export async function writeFolderTree(
  repo: HeldRepository,
  index: string,
  { tip, files, leftOut }: Reading,
  /** Whether a file has no place in the tree, even where the newest version has it. */
  isTakenOut: (path: string) => boolean,
): Promise<{ tree: string | null; notHeld: string[] }> {
  await refuseSparseCheckout(repo);
  await copyIndex(repo.ownIndex, index);
  const tracked = leftOut.filter(({ isTracked }) => isTracked);
  const staged = files.filter(({ isStaged }) => isStaged);
  const takenOut = [...tracked, ...staged].filter(({ path }) => isTakenOut(path));
  const notHeld = leftOut.map(({ path }) => path);
  if (tip && files.length + takenOut.length === 0) return { tree: null, notHeld };

  const notWhole = await stageFolder(repo, index, files);
  await setEntries(
    repo,
    index,
    takenOut.map(({ path }) => ({ path, entry: null })),
  );
  return { tree: await writeCompleteTree(repo, index), notHeld: [...notWhole, ...notHeld] };
}

/** After a power failure git can lack files that its index or the newest version names: they are read anew. */
async function writeCompleteTree(repo: HeldRepository, index: string): Promise<string> {
  try {
    return await writeTree(repo, index);
  } catch (cause) {
    const { memory } = repo;
    if (memory.incomplete === memory.copied || !/invalid object/.test(wordsOf(cause))) throw cause;
    memory.incomplete = memory.copied;
    await startAnew(repo);
    const names = await repo.listing(["ls-files", "-z"], { index: repo.ownIndex });
    await addAllPossible(repo, repo.ownIndex, names.split("\0").filter(Boolean));
    throw readAgain(cause);
  }
}

/** The files that are not there would count as removed. */
async function refuseSparseCheckout(repo: Repository): Promise<void> {
  if (!existsSync(join(repo.gitDir, "info", "sparse-checkout"))) return;
  const isSparse = await ifAny(repo.git(["config", "--type=bool", "--get", "core.sparseCheckout"]));
  if (isSparse === "true") throw unsafeFolder(new Error("Some files are not checked out"));
}
