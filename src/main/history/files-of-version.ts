import { type Difference, differencesBetween } from "./differences";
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
  const differences = await differencesBetween(repo, tree, earlier);
  return differences.filter(({ path }) => !isLeftAlone(path));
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
