/*
 * Keeps each checkpoint as a commit under a reference of its own, named after the UTC time at
 * which it was made. To make one, the folder is written as a tree through an index other than the
 * repository's, committed on top of the newest checkpoint, and only then given its reference.
 * Listing reads the references back, so there is no other record to keep in step. The status
 * writes such a tree in a scratch folder and compares it with the newest checkpoint.
 */
import { join } from "node:path";
import type { Checkpoint, CheckpointsStatus } from "../../../shared/contract/checkpoints";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import type { LateEntry } from "./busy-files";
import { commitTree, KORVELS_NAME } from "./commit-tree";
import { type Difference, differencesBetween } from "./differences";
import { treeWithEntries } from "./files-of-version";
import { writeFolderTree } from "./folder-tree";
import { treeOf } from "./git-index";
import { untilGitRests } from "./index-lock";
import { isLeftOut } from "./left-out";
import { withOwnIndex } from "./own-index";
import { folderStatus, whatWasLeftOut } from "./read-folder";
import type { HeldRepository, Repository } from "./repository";
import { inScratchFolder } from "./scratch-folder";
import { waitForDisk } from "./wait-for-disk";
import { withoutTrace } from "./without-trace";

const REF_PREFIX = "refs/korvel/checkpoints/";
const UNNAMED = "Checkpoint";

/** The reference of a checkpoint; refuses what cannot be the id of one. */
export function refOf(id: string): string {
  // Ids come from callers and end up in a git argument, so the whole string has to match: eight
  // digits, "T", nine digits, "Z".
  if (!/^\d{8}T\d{9}Z$/.test(id)) throw hintError(t("main.ipc.noSuchCheckpoint"));
  return REF_PREFIX + id;
}

/** Newest first. */
export async function listCheckpoints(repo: Repository): Promise<Checkpoint[]> {
  const format = "--format=%(refname:lstrip=3)%09%(contents:subject)";
  // An id has a fixed width with the year first, so descending names are also descending times.
  // `checkpointsStatus` and `createCheckpoint` rely on the first entry being the newest.
  const refs = await repo.git(["for-each-ref", "--sort=-refname", format, REF_PREFIX]);
  return refs.split("\n").flatMap((line) => {
    // Drops the empty line that splitting leaves when there are no checkpoints, and references
    // whose name is no id.
    const [, id, label] = /^(\d{8}T\d{9}Z)\t(.*)$/.exec(line) ?? [];
    return id && label !== undefined ? { id, createdAt: createdAt(id), label } : [];
  });
}

export async function checkpointsStatus(repo: HeldRepository): Promise<CheckpointsStatus> {
  const [latest = null] = await listCheckpoints(repo);
  // Without a checkpoint this stays null, so no tree is written and the count below is 0.
  const changed =
    latest &&
    (await inFolderTree(repo, (reading, tree) =>
      differencesBetween(reading, refOf(latest.id), tree),
    ));
  return {
    latest,
    changedFiles: changed?.length ?? 0,
    sharesHistoryWithBiggerFolder: repo.isPartOfBigger,
  };
}

/** Compares with the folder as a checkpoint would hold it now. */
export function inFolderTree(
  repo: HeldRepository,
  compare: (reading: HeldRepository, tree: string) => Promise<Difference[]>,
): Promise<Difference[]> {
  return inScratchFolder(async (folder) => {
    const reading = await withoutTrace(repo, folder);
    const tree = await writeWorkingTree(reading, join(folder, "index"));
    return compare(reading, tree);
  });
}

export async function createCheckpoint(
  repo: HeldRepository,
  index: string,
  label: string,
): Promise<Checkpoint & { sha: string }> {
  // `listCheckpoints` reads one line for each checkpoint, so a label has to fit on one:
  // "Before\n\tlunch" becomes "Before lunch".
  const subject = label.replace(/[\r\n\t]+/g, " ").trim() || UNNAMED;
  const tree = await writeWorkingTree(repo, index);
  const existing = await listCheckpoints(repo);
  const id = newId(existing);
  // The first checkpoint has no parent; each later one continues from the newest in the list.
  const parent = existing[0] ? await repo.git(["rev-parse", refOf(existing[0].id)]) : null;
  const sha = await commitTree(repo, { tree, parent, paragraphs: [subject], env: KORVELS_NAME });
  await repo.git(["update-ref", refOf(id), sha, ""]);
  await waitForDisk(repo, refOf(id));
  return { id, createdAt: createdAt(id), label: subject, sha };
}

/** Has it hold what was written into some files after it was made. */
export async function addToCheckpoint(
  repo: HeldRepository,
  { id, sha, label }: Checkpoint & { sha: string },
  late: readonly LateEntry[],
): Promise<void> {
  const tree = await treeWithEntries(repo, sha, late);
  const commit = { tree, parent: sha, paragraphs: [label], env: KORVELS_NAME };
  // Git moves the reference only if it still points to `sha`. The id and label stay, so the list
  // shows one checkpoint, with the former commit as its parent.
  await repo.git(["update-ref", refOf(id), await commitTree(repo, commit), sha]);
}

function writeWorkingTree(repo: HeldRepository, index: string): Promise<string> {
  return untilGitRests(repo, async () => {
    const reading = await withOwnIndex(repo, async () => {
      const [status, leftOut] = await Promise.all([folderStatus(repo), whatWasLeftOut(repo)]);
      return { ...status, leftOut };
    });
    const { tree } = await writeFolderTree(repo, index, reading, isLeftOut);
    // When no tree comes back, the tree of the commit that the folder was read against stands for
    // the folder.
    return tree ?? treeOf(repo, reading.tip);
  });
}

function newId(existing: readonly Checkpoint[]): string {
  // If the current millisecond is taken, the next free one is used, so two quick checkpoints get
  // different ids.
  for (let time = Date.now(); ; time++) {
    const id = new Date(time).toISOString().replace(/[-:.]/g, "");
    if (!existing.some((checkpoint) => checkpoint.id === id)) return id;
  }
}

function createdAt(id: string): string {
  // Undoes what `newId` stripped: "20240506T070809012Z" becomes "2024-05-06T07:08:09.012Z".
  return id.replace(/^(.{4})(..)(..T..)(..)(..)(...Z)$/, "$1-$2-$3:$4:$5.$6");
}
