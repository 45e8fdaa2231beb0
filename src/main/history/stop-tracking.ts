import { join } from "node:path";
import type { KeptPoint } from "../../../shared/contract/history";
import { currentSafeCopy } from "./current-safe-copy";
import { foldersOf } from "./file-name";
import { addFiles, copyIndex, setEntries, treeOf, writeTree } from "./git-index";
import { untilGitRests } from "./index-lock";
import { keepATree } from "./keep";
import { TOOLS_FOLDERS } from "./left-out";
import { readLineEnd } from "./line-end";
import { indexNewestVersion } from "./own-index";
import type { HeldRepository, Repository } from "./repository";
import { inScratchFolder } from "./scratch-folder";

export const STOP_KEEPING_TITLE = `Stop keeping ${TOOLS_FOLDERS.join(" and ")} in the history`;

/**
 * Adds a version without these files and folders and with today's `.gitignore`, which holds no other work that
 * is not kept yet; null when nothing would be new. The files stay where they are.
 */
export async function stopTracking(
  repo: HeldRepository,
  unwanted: readonly string[],
  name: string,
): Promise<KeptPoint | null> {
  if (!(await currentSafeCopy(repo))) return null;
  return untilGitRests(repo, () =>
    inScratchFolder(async (folder) => {
      const end = await readLineEnd(repo);
      if (!end.tip) return null;
      const leaving = new Set(unwanted);
      const differing = end.files.map(({ path }) => path);
      const paths = [...differing, ...(await trackedIn(repo, repo.ownIndex))];
      const isListNew = differing.includes(".gitignore");
      if (!isListNew && !paths.some((path) => isAmong(leaving, path))) return null;

      const newest = join(folder, "newest");
      await indexNewestVersion(repo, newest, end.files);
      await leaveOut(repo, newest, leaving);
      const tree = await writeTree(repo, newest);
      if (tree === (await treeOf(repo, end.tip))) return null;

      // What git has staged for its next version stays staged.
      const index = join(folder, "index");
      await copyIndex(repo.ownIndex, index);
      await leaveOut(repo, index, leaving);
      const how = { savedBy: "korvel" } as const;
      return (await keepATree(repo, end, { tree, index, name, how })).kept;
    }),
  );
}

async function leaveOut(
  repo: Repository,
  index: string,
  leaving: ReadonlySet<string>,
): Promise<void> {
  const tracked = await trackedIn(repo, index);
  const left = tracked.filter((path) => isAmong(leaving, path));
  await setEntries(
    repo,
    index,
    left.map((path) => ({ path, entry: null })),
  );
  await addFiles(repo, index, [".gitignore"]);
}

async function trackedIn(repo: Repository, index: string): Promise<string[]> {
  return (await repo.listing(["ls-files", "-z"], { index })).split("\0");
}

function isAmong(leaving: ReadonlySet<string>, path: string): boolean {
  return [path, ...foldersOf(path)].some((at) => leaving.has(at));
}
