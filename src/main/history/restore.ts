/*
 * Compares the folder as it is now with a checkpoint, either to tell what going back would do or
 * to do it. Both ways get their list from `differencesToBringBack`, and an entry without an
 * `after` is a file that goes. The preview stops at that list. `restore` first keeps the present
 * files as a checkpoint, builds a version on top of it and switches the folder from one to the
 * other.
 */
import { lstat } from "node:fs/promises";
import { join } from "node:path";
import type { RestorePreview, RestoreResult } from "../../../shared/contract/checkpoints";
import { t } from "../../../shared/texts/lookup";
import { isNotThere } from "../fs/is-not-there";
import { addToCheckpoint, createCheckpoint, inFolderTree, refOf } from "./checkpoint";
import { commitTree, KORVELS_NAME } from "./commit-tree";
import { type Difference, isLinkToRepository } from "./differences";
import { toText } from "./file-name";
import { differencesToBringBack, treeWith } from "./files-of-version";
import type { HeldRepository, Repository } from "./repository";
import { inScratchFolder } from "./scratch-folder";
import { switchFiles } from "./switch-files";
import { withHint } from "./with-hint";

export async function previewRestore(repo: HeldRepository, id: string): Promise<RestorePreview> {
  const ref = refOf(id);
  const differences = await inFolderTree(repo, (reading, tree) =>
    differencesToBringBack(reading, tree, ref),
  );
  return {
    changed: namesOf(differences.filter(({ after }) => after)),
    removed: namesOf(differences.filter(({ after }) => !after)),
  };
}

/** Puts the files of a checkpoint into the folder, after one of how they are now. */
export async function restore(repo: HeldRepository, id: string): Promise<RestoreResult> {
  const ref = refOf(id);
  return inScratchFolder(async (folder) => {
    const index = join(folder, "index");
    // Has to come before the folder is touched: it is the base of the comparison, the parent of
    // the new version and the way back that the caller gets.
    const safety = await createCheckpoint(repo, index, "Before going back");
    const differences = await differencesToBringBack(repo, safety.sha, ref);
    const tree = await treeWith(repo, index, differences);
    const version = await commitTree(repo, {
      tree,
      parent: safety.sha,
      paragraphs: [],
      env: KORVELS_NAME,
    });
    const late = await withHint(t("main.checkpoints.restoreHalfway"), () =>
      switchFiles(repo, folder, safety.sha, version, differences),
    );
    // What `switchFiles` hands back joins the safety checkpoint, whose id goes to the caller
    // below.
    if (late.length > 0) await addToCheckpoint(repo, safety, late);

    const unwanted = differences.filter(({ after }) => !after);
    // Asked only after the switch, since a file can outlast it. The answers keep the order of
    // `unwanted`: [true, false] puts the first file in `notRemoved` and the second in `removed`.
    const stay = await Promise.all(unwanted.map((difference) => isStillThere(repo, difference)));
    return {
      changed: namesOf(differences.filter(({ after }) => after)),
      removed: namesOf(unwanted.filter((_, at) => !stay[at])),
      notRemoved: namesOf(unwanted.filter((_, at) => stay[at])),
      safetyCheckpointId: safety.id,
    };
  });
}

function namesOf(differences: readonly Difference[]): string[] {
  return differences.map(({ path }) => toText(path));
}

/** Locked by a program, or a repository with files of its own. */
async function isStillThere(repo: Repository, { path, before }: Difference): Promise<boolean> {
  try {
    // `lstat` doesn't follow links, so a link whose target is gone still counts as there.
    const found = await lstat(repo.placeOf(path));
    // A folder may have taken the place of a file.
    return !found.isDirectory() || isLinkToRepository(before);
  } catch (cause) {
    // Only absence means removed. Another failure rejects the whole restore, although the files
    // have been switched by then.
    if (isNotThere(cause)) return false;
    throw cause;
  }
}
