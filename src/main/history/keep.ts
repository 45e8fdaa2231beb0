import { join } from "node:path";
import type { KeptPoint, Version } from "../../../shared/contract/history";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import type { LateEntry } from "./busy-files";
import { commitTree } from "./commit-tree";
import { toText } from "./file-name";
import { treeWithEntries } from "./files-of-version";
import { writeFolderTree } from "./folder-tree";
import { stateOfGit, treeOf } from "./git-index";
import { untilGitRests, withIndexLock } from "./index-lock";
import { isLocalDatabaseFile } from "./left-out";
import { type LineEnd, readLineEnd } from "./line-end";
import type { HeldRepository } from "./repository";
import { inScratchFolder } from "./scratch-folder";
import { shortId } from "./version-id";
import { waitForDisk } from "./wait-for-disk";

const LATE = "What the app wrote while going back";
const UNNAMED = "A point you kept";
const MOST_NAMES_LEFT_OUT = 20;

export type SavedBy = NonNullable<Version["savedBy"]>;
type How = { description?: string; savedBy?: SavedBy };

/** Adds a version with the files as they are now. */
export async function keep(repo: HeldRepository, name: string, how: How = {}): Promise<KeptPoint> {
  const kept = await keepIfNew(repo, name, how);
  if (!kept) throw hintError(t("main.keeping.nothingToKeep"));
  return kept;
}

/** The same before Korvel goes on to something else; null when nothing was unsaved. */
export function keepUnsaved(repo: HeldRepository, name: string): Promise<KeptPoint | null> {
  return keepIfNew(repo, name, { savedBy: "korvel" });
}

function keepIfNew(repo: HeldRepository, name: string, how: How): Promise<KeptPoint | null> {
  return untilGitRests(repo, () =>
    inScratchFolder(
      async (folder) => (await keepFolder(repo, join(folder, "index"), name, how)).kept,
    ),
  );
}

/** Leaves an index of the newest version, also when there was nothing new to keep. */
export async function keepFolder(
  repo: HeldRepository,
  index: string,
  name: string,
  how: How,
): Promise<{ end: LineEnd; kept: KeptPoint | null }> {
  const end = await readLineEnd(repo);
  const [{ tree, notHeld }, newest] = await Promise.all([
    writeFolderTree(repo, index, end, isLocalDatabaseFile),
    // Where no file differs, only one that is taken out can make it another tree.
    end.tip && end.files.length === 0 ? null : treeOf(repo, end.tip),
  ]);
  if (tree === null || tree === newest) return { end, kept: null };
  return keepATree(repo, end, { tree, index, name, how, notHeld, endsPick: true });
}

type NewVersion = {
  tree: string;
  /** Becomes git's own, with the new version's files. */
  index: string;
  name: string;
  how: How;
  /** Files of the folder that the version leaves out. */
  notHeld?: string[];
  /** As after a commit by hand: whoever was picking versions or undoing them goes on with the next. */
  endsPick?: boolean;
  /**
   * Brings the folder to the version that has been made, while no other git can write. Gives what
   * programs had written into its files since the version before.
   */
  moveFiles?: (version: string) => Promise<readonly LateEntry[]>;
};

export async function keepATree(
  repo: HeldRepository,
  end: LineEnd,
  { tree, index, name, how, notHeld = [], endsPick = false, moveFiles }: NewVersion,
): Promise<{ end: LineEnd; kept: KeptPoint }> {
  const { safeCopy, tip, author } = end;
  const { description = "", savedBy } = how;
  const commitOnto = (parent: string | null) =>
    commitTree(repo, {
      tree,
      parent,
      paragraphs: [titleOf(name), description.trim(), savedBy ? `Saved-by: ${savedBy}` : ""],
      env: author,
    });
  let sha = await commitOnto(tip);
  const branch = `refs/heads/${safeCopy}`;
  const state = await withIndexLock(repo, end.state, async (putInPlace) => {
    const late = (await moveFiles?.(sha)) ?? [];
    if (late.length > 0) sha = await commitOnto(await keepLate(repo, end, late));
    // The branch comes last: killed in between, the version's changes are staged and not undone.
    await putInPlace(index);
    const picks = endsPick ? ["CHERRY_PICK_HEAD", "REVERT_HEAD"] : [];
    const input = [
      `update ${branch}\0${sha}\0${tip ?? repo.noId}\0`,
      ...picks.map((pick) => `delete ${pick}\0\0`),
    ].join("");
    await repo.git(["update-ref", "-z", "--stdin"], { input });
    return stateOfGit(repo);
  });
  await waitForDisk(repo, branch);
  const kept = { sha, shortSha: shortId(sha), safeCopy, ...namesLeftOut(notHeld) };
  return { end: { safeCopy, author, tip: sha, state }, kept };
}

/** What was written last before other files came is in a version too. */
async function keepLate(
  repo: HeldRepository,
  { tip, author }: LineEnd,
  late: readonly LateEntry[],
): Promise<string> {
  return commitTree(repo, {
    tree: await treeWithEntries(repo, tip ?? repo.emptyTree, late),
    parent: tip,
    paragraphs: [LATE, "Saved-by: korvel"],
    env: author,
  });
}

function titleOf(name: string): string {
  return name.replace(/\s+/g, " ").trim() || UNNAMED;
}

function namesLeftOut(paths: string[]): Pick<KeptPoint, "leftOut" | "leftOutMore"> {
  const names = [...new Set(paths)].sort().map(toText);
  return {
    leftOut: names.slice(0, MOST_NAMES_LEFT_OUT),
    leftOutMore: Math.max(0, names.length - MOST_NAMES_LEFT_OUT),
  };
}
