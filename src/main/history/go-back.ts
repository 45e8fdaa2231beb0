/*
 * Brings the files of an earlier version back as a new version on top of the line, so the versions
 * in between stay. Unsaved work is kept first, and the tip that results is compared with the
 * wanted version. Those differences become a tree, which is kept as the next version and then used
 * to change the folder. The keeping and comparing run inside untilGitRests, with an index of their
 * own in a scratch folder.
 */
import { join } from "node:path";
import type { KeptPoint } from "../../../shared/contract/history";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { differencesToBringBack, treeWith } from "./files-of-version";
import { untilGitRests } from "./index-lock";
import { keepATree, keepFolder, type SavedBy } from "./keep";
import { safeCopyToKeepIn } from "./line-end";
import type { HeldRepository } from "./repository";
import { inScratchFolder } from "./scratch-folder";
import { shownTitle } from "./shown-title";
import { switchFiles } from "./switch-files";
import { requireVersionId } from "./version-id";

const UNSAVED_BEFORE_GOING_BACK = "Unsaved work before going back";

/**
 * Adds a version with the files of an earlier one and puts them into the folder. What was not kept yet
 * becomes a version before that.
 */
export async function goBackTo(repo: HeldRepository, sha: string, by: SavedBy): Promise<KeptPoint> {
  requireVersionId(sha);
  const line = `refs/heads/${await safeCopyToKeepIn(repo)}`;
  try {
    // Git exits with an error when sha is not an ancestor of the line, so a rejection here is the
    // answer to the question and becomes the hint below.
    await repo.git(["merge-base", "--is-ancestor", sha, line]);
  } catch (cause) {
    throw hintError(t("main.checkpoints.notInThisLine"), cause);
  }
  const subject = await repo.git(["log", "-1", "--no-show-signature", "--format=%s", sha]);

  return untilGitRests(repo, () =>
    inScratchFolder(async (folder) => {
      const index = join(folder, "index");
      const { end } = await keepFolder(repo, index, UNSAVED_BEFORE_GOING_BACK, {
        savedBy: "korvel",
      });
      const { tip } = end;
      if (!tip) throw hintError(t("main.keeping.notOnASafeCopy"));

      // The comparison starts from the tip after keeping, so it covers the unsaved work too: a
      // file that was new and unsaved is in tip, differs from the earlier version and is taken out
      // of the folder again.
      const differences = await differencesToBringBack(repo, tip, sha);
      if (differences.length === 0) throw hintError(t("main.checkpoints.alreadyLooksLikeThat"));

      const { kept } = await keepATree(repo, end, {
        tree: await treeWith(repo, index, differences),
        index,
        name: `Go back to “${shownTitle(subject)}”`,
        how: { savedBy: by },
        moveFiles: (version) => switchFiles(repo, folder, tip, version, differences),
      });
      return kept;
    }),
  );
}
