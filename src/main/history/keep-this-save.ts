/*
 * Builds a version in an index of its own inside a scratch folder: it starts from the newest
 * version, applies what differs in the checkpoint, and hands the resulting tree to keepATree. As
 * this runs within untilGitRests, a change by another git makes it begin again with fresh
 * readings.
 */
import { join } from "node:path";
import type { KeptPoint } from "../../../shared/contract/history";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { refOf } from "./checkpoint";
import { differencesBetween } from "./differences";
import { setEntries, treeOf, writeTree } from "./git-index";
import { untilGitRests } from "./index-lock";
import { keepATree } from "./keep";
import { isSecretFile } from "./left-out";
import { readLineEnd } from "./line-end";
import { indexNewestVersion } from "./own-index";
import type { HeldRepository } from "./repository";
import { inScratchFolder } from "./scratch-folder";

/** Adds a version with the files of a checkpoint, and leaves the folder as it is. */
export async function keepThisSave(
  repo: HeldRepository,
  id: string,
  name: string,
): Promise<KeptPoint> {
  const checkpoint = refOf(id);
  return untilGitRests(repo, () =>
    inScratchFolder(async (folder) => {
      const index = join(folder, "index");
      const end = await readLineEnd(repo);
      await indexNewestVersion(repo, index, end.files);
      const before = await treeOf(repo, end.tip);
      const differences = await differencesBetween(repo, before, checkpoint);
      // A secret file gets no entry from the checkpoint, so the index keeps what it already had
      // for that path.
      const taken = differences.filter(({ path }) => !isSecretFile(path));
      await setEntries(
        repo,
        index,
        taken.map(({ path, after }) => ({ path, entry: after })),
      );
      const tree = await writeTree(repo, index);
      // Equal tree ids mean equal files, so this stops before a version without any change is
      // made.
      if (tree === before) throw hintError(t("main.keeping.nothingToKeep"));

      const notHeld = end.leftOut.map(({ path }) => path);
      return (await keepATree(repo, end, { tree, index, name, how: {}, notHeld })).kept;
    }),
  );
}
