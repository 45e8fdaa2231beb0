import { t } from "../../../shared/texts/lookup";
import { whoseNameGoesOnIt } from "../history/commit-tree";
import { toText } from "../history/file-name";
import { indexOf } from "../history/git-index";
import { isMerging } from "../history/is-merging";
import type { SavedBy } from "../history/keep";
import { isLeftOut } from "../history/left-out";
import { findOpenConflict, type OpenConflict } from "../history/open-conflict";
import { readFolder } from "../history/read-folder";
import type { HeldRepository, Repository } from "../history/repository";
import { stageFolder } from "../history/stage-folder";
import { refuseUnsafeSettings } from "./folder-settings";
import { mergeTitle } from "./merge-title";
import { TeamError } from "./team-error";

type FinishResult = { ok: true; sha: string } | { ok: false; why: string; files: string[] };

/** Makes the version that ends a merge, once nothing in the folder tells of a conflict any more. */
export async function finishMerge(repo: HeldRepository, by: SavedBy): Promise<FinishResult> {
  if (!isMerging(repo)) throw new TeamError("failed", t("main.team.noMergeGoingOn"));
  await refuseUnsafeSettings(repo, "merge");

  const open = await findOpenConflict(repo, await changedTexts(repo));
  if (open) return refusal(open.why, open.files);
  const { files } = await readFolder(repo);
  const inConflict = files.filter((file) => file.isInConflict).map(({ path }) => path);
  // No save takes them, so whoever solved them has to tell git.
  const leftOut = inConflict.filter(isLeftOut).map(toText);
  if (leftOut.length > 0) return refusal("main.team.stillInConflict", leftOut);

  const notTaken = await stageFolder(
    repo,
    indexOf(repo),
    files.filter(({ path }) => !isLeftOut(path)),
  );
  const stillOpen = inConflict.filter((path) => notTaken.includes(path)).map(toText);
  if (stillOpen.length > 0) return refusal("main.team.stillInConflict", stillOpen);

  const message = ["-m", (await mergeTitle(repo)) || "Merge", "-m", `Saved-by: ${by}`];
  const quietly = ["-c", "maintenance.auto=false", "commit", "--quiet", "--no-edit"];
  const env = await whoseNameGoesOnIt(repo);
  await repo.git([...quietly, "--no-gpg-sign", ...message], { env });
  return { ok: true, sha: await repo.git(["rev-parse", "HEAD"]) };
}

function refusal(why: OpenConflict["why"], files: string[]): FinishResult {
  return { ok: false, why: t(why, { files: files.join(", ") }), files };
}

/** How the folder differs from the version that the merge began with. */
async function changedTexts(repo: Repository): Promise<string[]> {
  const args = ["diff", "--no-relative", "--no-ext-diff", "--no-textconv", "--no-renames"];
  const counted = await repo.listing([...args, "--numstat", "-z", "HEAD"]);
  return counted.split("\0").flatMap((line) => /^\d+\t\d+\t(.+)$/s.exec(line)?.[1] ?? []);
}
