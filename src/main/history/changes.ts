/*
 * Tells what differs between a folder and its newest version, or between a kept version and the
 * one before it, as a plain list of files or line by line. For unsaved work, the folder is staged
 * into a copy of the index in a scratch folder and written as a tree, which git then compares like
 * any other. The list of files does without that tree where the status alone can tell. Patches are
 * read up to a limit of characters and files, and the result says whether something was cut.
 */
import { join } from "node:path";
import type { Changes, WhichVersion, WorkChange } from "../../../shared/contract/changes";
import { refOf } from "./checkpoint";
import { differencesBetween } from "./differences";
import { toText } from "./file-name";
import type { FileStatus } from "./folder-status";
import { copyIndex, writeTree } from "./git-index";
import { isLeftOut } from "./left-out";
import { readChanges } from "./read-changes";
import { readFolder } from "./read-folder";
import type { HeldRepository, Repository } from "./repository";
import { inScratchFolder } from "./scratch-folder";
import { stageFolder } from "./stage-folder";
import { requireVersionId } from "./version-id";
import { withoutTrace } from "./without-trace";

const MOST_CHARACTERS = 400_000;
const MOST_FILES = 200;
/**
 * The newline in front ties this to the start of a line, where the content of a file cannot stand:
 * git puts "+", "-" or a blank before it. The first file of a patch has no newline before it and
 * is not counted.
 */
const NEXT_FILE = "\ndiff --git ";

/**
 * -M pairs a removed file with an added one as a rename. The last two keep git from running
 * programs that its settings name for showing differences.
 */
const PATCH = ["diff-tree", "-r", "-p", "-M", "--no-color", "--no-ext-diff", "--no-textconv"];
type Saved = Exclude<WhichVersion, { kind: "unsaved" }>;

/** Against the version before it; what a merge brought in counts as its own. */
const OF_ONE = ["--no-commit-id", "--root", "--diff-merges=first-parent"];
/**
 * Names beyond ASCII come unescaped, and an empty line that was kept still begins with its blank.
 * These must stand before git's command.
 */
const PLAINLY = ["-c", "core.quotePath=false", "-c", "diff.suppressBlankEmpty=false"];

/** What a version made now would change. */
export async function changedNow(repo: HeldRepository): Promise<WorkChange[]> {
  // A folder without any version has no tip and is compared with the empty tree.
  const { files, tip } = await readFolder(repo);
  const differences = canTell(files)
    ? files.filter(isDifferent).map(({ path, kept, isThere }) => ({ path, kept, isThere }))
    : await inTreeOfWork(repo, files, async (reading, tree) =>
        (await differencesBetween(reading, tip ?? repo.emptyTree, tree)).map(
          ({ path, before, after }) => ({ path, kept: before, isThere: after !== null }),
        ),
      );
  // `kept` is asked first: a file that the newest version lacks is new, whatever else holds for
  // it.
  return differences
    .sort((a, b) => (a.path < b.path ? -1 : 1))
    .map(({ path, kept, isThere }) => ({
      name: toText(path),
      how: !kept ? "new" : isThere ? "changed" : "gone",
    }));
}

/** What was staged and then changed again may be as it was in the newest version. */
function canTell(files: readonly FileStatus[]): boolean {
  // Compares by path across the whole list, so it also finds a file that is listed twice, staged
  // in one entry and unstaged in the other.
  const unstaged = new Set(files.filter(({ isUnstaged }) => isUnstaged).map(({ path }) => path));
  return !files.some(({ path, kept, isStaged }) => kept && isStaged && unstaged.has(path));
}

/**
 * A file that is neither in the folder nor in the newest version, such as one staged and then
 * deleted, is no change.
 */
function isDifferent({ path, kept, isStaged, isUnstaged, isThere }: FileStatus): boolean {
  return !isLeftOut(path) && (isStaged || isUnstaged) && (isThere || kept !== null);
}

export async function unsavedChanges(repo: HeldRepository): Promise<Changes> {
  const { files, tip } = await readFolder(repo);
  return inTreeOfWork(repo, files, (reading, tree) =>
    changesBetween(reading, tip ?? repo.emptyTree, tree),
  );
}

export async function changesOf(repo: Repository, what: Saved): Promise<Changes> {
  if (what.kind === "save") return changesBetween(repo, ...OF_ONE, refOf(what.id));
  // Has to come before the call, since the sha becomes one of git's arguments.
  requireVersionId(what.sha);
  return changesBetween(repo, ...OF_ONE, what.sha);
}

async function changesBetween(repo: Repository, ...versions: string[]): Promise<Changes> {
  // `versions` is either two trees or a single version together with the options that find its
  // parent.
  const patch = await repo.git([...PLAINLY, ...PATCH, ...versions], { isEnough: createLimit() });
  const files = readChanges(cut(patch));
  // Looks at the length of the whole patch, since the cut one never exceeds the limit.
  return {
    files: files.slice(0, MOST_FILES),
    shortened:
      patch.length > MOST_CHARACTERS ||
      files.length > MOST_FILES ||
      files.some(({ shortened }) => shortened),
  };
}

/** Works with the tree that a version made now would have, of which nothing stays in git. */
function inTreeOfWork<Result>(
  repo: HeldRepository,
  files: readonly FileStatus[],
  work: (reading: Repository, tree: string) => Promise<Result>,
): Promise<Result> {
  // The order matters: the copy starts from what Korvel's index holds, the folder is staged on
  // top, and the tree is written last. Korvel's own index stays as it was.
  return inScratchFolder(async (folder) => {
    const reading = await withoutTrace(repo, folder);
    const index = join(folder, "index");
    await copyIndex(repo.ownIndex, index);
    await stageFolder(reading, index, files);
    return work(reading, await writeTree(reading, index));
  });
}

/** Git compares thousands of files for longer than the owner would wait for the first of them. */
function createLimit(): (piece: string) => boolean {
  // The counts live on between pieces, so each run of git needs a limit of its own.
  let [characters, files] = [0, 0];
  return (piece) => {
    characters += piece.length;
    // Two headings split a piece into three parts, hence the one less.
    files += piece.split(NEXT_FILE).length - 1;
    return characters > MOST_CHARACTERS || files > MOST_FILES;
  };
}

/** A file of which only the head was printed could be taken for another. */
function cut(patch: string): string {
  if (patch.length <= MOST_CHARACTERS) return patch;
  const beginning = patch.slice(0, MOST_CHARACTERS);
  const lastFile = beginning.lastIndexOf(NEXT_FILE);
  // Once a place has been printed, the names above it are complete and the file can stay, with
  // fewer lines. Otherwise everything from its heading on goes.
  return beginning.includes("\n@@ ", lastFile) ? beginning : beginning.slice(0, lastFile);
}
