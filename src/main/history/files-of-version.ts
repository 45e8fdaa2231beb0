import { type Difference, differencesBetween } from "./differences";
import { unsafeFolder } from "./git-failures";
import { copyIndex, setEntries, writeTree } from "./git-index";
import { isLeftAlone } from "./left-out";
import type { Repository } from "./repository";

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
  const differences = all.filter(({ path }) => !isLeftAlone(path));
  await refuseStandIns(repo, differences);
  return differences;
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
