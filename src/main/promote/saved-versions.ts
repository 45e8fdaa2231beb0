import type { Checkpoints } from "../history/checkpoints";
import type { Repository } from "../history/repository";
import { shownTitle } from "../history/shown-title";
import { DEPLOYMENTS_FILE } from "./deployments-record";

const KEPT_BEFORE_DEV = "Kept before sending to Dev";

export type SavedVersion = { commit: string; subject: string };

/** Null before the first version, and where git can't tell. */
export async function newestVersion(repo: Repository): Promise<SavedVersion | null> {
  try {
    return await versionAt(repo, "HEAD");
  } catch {
    return null;
  }
}

async function versionAt(repo: Repository, name: string): Promise<SavedVersion> {
  const args = ["log", "-1", "--no-show-signature", "--format=%H%x1f%s", "--end-of-options", name];
  const [commit = "", subject = ""] = (await repo.git(args)).split("\x1f");
  return { commit, subject: shownTitle(subject) };
}

/** How many versions the second has that the first has not; null where git can't tell. */
export async function versionsBetween(repo: Repository, from: string, to: string) {
  const args = ["rev-list", "--count", "--end-of-options", `${from}..${to}`];
  const count = await repo.git(args).catch(() => "");
  return /^\d+$/.test(count) ? Number(count) : null;
}

/** Null where git can't tell. */
export async function countUnsavedFiles(checkpoints: Checkpoints, projectDir: string) {
  const changes = await checkpoints.changedNow(projectDir).catch(() => null);
  return changes?.filter(({ name }) => !name.endsWith(DEPLOYMENTS_FILE)).length ?? null;
}

/** The newest version, with what was unsaved until now; null when there is nothing to send. */
export async function versionWithUnsavedWork(
  checkpoints: Checkpoints,
  projectDir: string,
): Promise<SavedVersion | null> {
  const repo = await checkpoints.repository(projectDir);
  // Work that could not be counted may be there all the same.
  if ((await countUnsavedFiles(checkpoints, projectDir)) === 0) return newestVersion(repo);
  const kept = await checkpoints.keepUnsaved(projectDir, KEPT_BEFORE_DEV);
  return kept ? versionAt(repo, kept.sha) : newestVersion(repo);
}
