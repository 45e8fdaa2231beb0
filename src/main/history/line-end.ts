import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { whoseNameGoesOnIt } from "./commit-tree";
import { currentSafeCopy } from "./current-safe-copy";
import { isMerging } from "./is-merging";
import { findOpenConflict } from "./open-conflict";
import { withOwnIndex } from "./own-index";
import { folderStatus, whatWasLeftOut } from "./read-folder";
import type { HeldRepository, Repository } from "./repository";

/** Where the next version is added, and as whose. */
export type LineEnd = {
  safeCopy: string;
  /** Null before the first version. */
  tip: string | null;
  author: Record<string, string>;
  /** What git had written when this was read. */
  state: string;
};

/** Also reads the folder, for a version of it. */
export async function readLineEnd(repo: HeldRepository) {
  refuseDuringAMerge(repo);
  const { safeCopy, ...end } = await withOwnIndex(repo, async () => {
    const [status, leftOut, author] = await Promise.all([
      folderStatus(repo),
      whatWasLeftOut(repo),
      whoseNameGoesOnIt(repo),
    ]);
    return { ...status, leftOut, author };
  });
  if (!safeCopy) throw hintError(t("main.keeping.notOnASafeCopy"));
  if (end.files.some(({ isInConflict }) => isInConflict)) await refuseOpenConflict(repo);
  return { ...end, safeCopy };
}

/** The copy that a new version belongs to. */
export async function safeCopyToKeepIn(repo: Repository): Promise<string> {
  refuseDuringAMerge(repo);
  const safeCopy = await currentSafeCopy(repo);
  if (!safeCopy) throw hintError(t("main.keeping.notOnASafeCopy"));
  return safeCopy;
}

/** Both sides of it would become one version, and whoever is settling it could not go on. */
async function refuseOpenConflict(repo: Repository): Promise<void> {
  const open = await findOpenConflict(repo);
  if (open) throw hintError(t(open.why, { files: open.files.join(", ") }));
}

function refuseDuringAMerge(repo: Repository): void {
  if (isMerging(repo)) throw hintError(t("main.checkpoints.mergeInProgress"));
}
