import { commitTree, whoseNameGoesOnIt } from "./commit-tree";
import { TOOLS_FOLDERS } from "./left-out";
import type { Repository } from "./repository";
import { STOP_KEEPING_TITLE } from "./stop-tracking";

/**
 * Makes a version that follows another one, without the folders of Korvel and of the assistant; null where
 * that one holds none of them.
 */
export async function versionWithoutTools(
  repo: Repository,
  version: string,
): Promise<string | null> {
  const entries = (await repo.listing(["ls-tree", "-z", version])).split("\0").filter(Boolean);
  const others = entries.filter(
    (entry) => !TOOLS_FOLDERS.includes(entry.slice(entry.indexOf("\t") + 1)),
  );
  if (others.length === entries.length) return null;

  const input = others.map((entry) => `${entry}\0`).join("");
  return commitTree(repo, {
    tree: (await repo.listing(["mktree", "-z"], { input })).trim(),
    parent: await repo.git(["rev-parse", version]),
    paragraphs: [STOP_KEEPING_TITLE, "Saved-by: korvel"],
    env: await whoseNameGoesOnIt(repo),
  });
}
