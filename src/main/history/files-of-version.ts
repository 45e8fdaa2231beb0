import { join } from "node:path";
import { type Difference, differencesBetween } from "./differences";
import { toText } from "./file-name";
import { unsafeFolder } from "./git-failures";
import { copyIndex, setEntries, writeTree } from "./git-index";
import { isLeftAlone, packageFolderOf } from "./left-out";
import type { Repository } from "./repository";
import { inScratchFolder } from "./scratch-folder";

/**
 * What differs between the folder's files, as a tree has them, and those of an earlier version that
 * can come back. Secrets, data and Korvel's own files never do: nobody kept today's.
 */
export async function differencesToBringBack(
  repo: Repository,
  tree: string,
  earlier: string,
): Promise<Difference[]> {
  const all = await differencesBetween(repo, tree, earlier);
  const wanted = all.filter(({ path }) => !isLeftAlone(path));
  const differences = await withoutInstalledPackages(repo, [tree, earlier], wanted);
  await refuseStandIns(repo, differences);
  return differences;
}

/**
 * Packages that only one of two versions holds were taken in by mistake, or no longer are. The folder's
 * stay as they are: what is installed is in git's way, and without any the app would not start.
 */
async function withoutInstalledPackages(
  repo: Repository,
  versions: readonly string[],
  differences: readonly Difference[],
): Promise<Difference[]> {
  const folders = new Set(differences.flatMap(({ path }) => packageFolderOf(path) ?? []));
  if (folders.size === 0) return [...differences];
  const named = [...folders].map(toText);
  const held = await Promise.all(
    versions.map(async (version) => {
      const names = await repo.listing(["ls-tree", "-z", "--name-only", version, ...named]);
      return new Set(names.split("\0"));
    }),
  );
  return differences.filter(({ path }) => {
    const folder = packageFolderOf(path);
    return folder === null || held.every((names) => names.has(folder));
  });
}

/** Where a program keeps what is in a file elsewhere, a version holds only a note of where. */
async function refuseStandIns(repo: Repository, differences: readonly Difference[]): Promise<void> {
  if (differences.length === 0) return;
  const input = differences.map(({ path }) => `${path}\0`).join("");
  const answer = await repo.listing(["check-attr", "-z", "--stdin", "filter"], { input });
  const [, program] = /\0filter\0(?!unspecified\0|unset\0)([^\0]+)/.exec(answer) ?? [];
  if (program)
    throw unsafeFolder(new Error(`The program "${program}" would have to bring it back`));
}

/** Writes a tree with these files in place of a tree's own. */
export function treeWithEntries(
  repo: Repository,
  tree: string,
  entries: readonly { path: string; entry: string }[],
): Promise<string> {
  return inScratchFolder(async (folder) => {
    const index = join(folder, "index");
    await repo.git(["read-tree", tree], { index });
    await setEntries(repo, index, entries);
    return writeTree(repo, index);
  });
}

/** Writes a tree with these differences to what an index holds, and leaves that index as it is. */
export async function treeWith(
  repo: Repository,
  index: string,
  differences: readonly Difference[],
): Promise<string> {
  const changed = `${index}.changed`;
  await copyIndex(index, changed);
  await setEntries(
    repo,
    changed,
    differences.map(({ path, after }) => ({ path, entry: after })),
  );
  return writeTree(repo, changed);
}
