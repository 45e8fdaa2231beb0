import { t } from "../../../shared/texts/lookup";
import { currentSafeCopy } from "../history/current-safe-copy";
import { moveToBranch } from "../history/move-to-branch";
import type { HeldRepository, Repository } from "../history/repository";
import {
  findBranch,
  here,
  onGithub,
  refExists,
  requireBranchName,
  requireBranchOnGithub,
  versionOf,
} from "./branch-names";
import { defaultBranch } from "./branches";
import { TeamError } from "./team-error";
import { hasUnsavedWork } from "./unsaved-work";

export type MovedToBranch = {
  shared: string;
  /** Whether the shared branch is again as it is on GitHub. */
  sharedMovedBack: boolean;
};

/** Starts a branch from the team's latest and moves onto it. */
export async function newBranch(repo: HeldRepository, name: string): Promise<void> {
  await requireNewName(repo, name);
  const shared = await defaultBranch(repo);
  const isOnGithub = await refExists(repo, onGithub(shared));
  await moveToBranch(repo, name, isOnGithub ? onGithub(shared) : here(shared));
}

/**
 * Starts a branch where the work stands. Versions that the team's shared branch did not take are then
 * on the new one alone.
 */
export async function moveToNewBranch(repo: HeldRepository, name: string): Promise<MovedToBranch> {
  await requireNewName(repo, name);
  const shared = await defaultBranch(repo);
  const isOnShared = (await currentSafeCopy(repo)) === shared;
  const stood = isOnShared ? await versionOf(repo, here(shared)) : null;
  await repo.git(["switch", "--quiet", "--no-track", "-c", name]);

  const sent = stood && (await versionOf(repo, onGithub(shared)));
  if (!sent || sent === stood) return { shared, sharedMovedBack: false };
  const why = `korvel: ${shared} back to GitHub's copy after moving to ${name}`;
  // Not when somebody has added a version meanwhile.
  await repo.git(["update-ref", "-m", why, here(shared), sent, stood]);
  return { shared, sharedMovedBack: true };
}

export async function switchTo(repo: HeldRepository, name: string): Promise<void> {
  await requireBranchName(repo, name);
  if (await hasUnsavedWork(repo)) {
    throw new TeamError("failed", t("main.team.saveBeforeSwitching"));
  }
  const { local, remote } = await findBranch(repo, name);
  if (!local && remote) {
    await repo.git(["branch", "--quiet", "--track", name, remote]);
  }
  await moveToBranch(repo, name);
}

/** Makes a branch of GitHub's the one that the team shares. */
export async function setRemoteHead(repo: Repository, branch: string): Promise<void> {
  await requireBranchOnGithub(repo, branch);
  await repo.git(["remote", "set-head", "origin", branch]);
}

async function requireNewName(repo: Repository, name: string): Promise<void> {
  await requireBranchName(repo, name);
  const { local, remote } = await findBranch(repo, name);
  if (local || remote) {
    throw new TeamError("failed", t("main.team.branchExists", { name }));
  }
}
