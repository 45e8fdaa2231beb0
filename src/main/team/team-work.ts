import { t } from "../../../shared/texts/lookup";
import type { Checkpoints } from "../history/checkpoints";
import type { GithubClient } from "../providers/github-client";
import type { GithubRemote } from "./github-address";
import { identityFor } from "./identity";
import { nullUnlessRefused, TeamError } from "./team-error";
import type { TeamGit } from "./team-git";

/** A project on this computer. */
export type Place = { projectId: string; folder: string };

type Needs = {
  teamGit: TeamGit;
  checkpoints: Checkpoints;
  github: GithubClient;
  token: () => Promise<string | null>;
};
export type TeamWork = ReturnType<typeof createTeamWork>;

/** What the operations on a team's app have in common. */
export function createTeamWork(needs: Needs) {
  const { teamGit, checkpoints, github, token } = needs;

  /** What git stands on with no branch may be on another one, where nothing is lost by leaving it. */
  async function hasWorkOnNoBranch(folder: string): Promise<boolean> {
    if ((await teamGit.currentBranch(folder)) !== null) return false;
    const isElsewhere = await teamGit.isOnSomeBranch(folder);
    return !isElsewhere || (await checkpoints.changedNow(folder)).length > 0;
  }

  /** An assistant that looked at an old version has left no branch to save on, and often nothing to save. */
  async function saveBeforeLeaving(folder: string, title: string): Promise<void> {
    const isOnBranch = (await teamGit.currentBranch(folder)) !== null;
    if (isOnBranch || (await hasWorkOnNoBranch(folder)))
      await checkpoints.keepUnsaved(folder, title);
  }

  async function isMerging(folder: string): Promise<boolean> {
    return (await teamGit.conflict(folder).catch(() => null)) !== null;
  }

  async function refuseDuringAMerge(folder: string): Promise<void> {
    if (!(await isMerging(folder))) return;
    throw new TeamError("failed", t("main.team.finishTheMergeFirst"));
  }

  async function requireConnected(): Promise<void> {
    if ((await token()) !== null) return;
    throw new TeamError("failed", t("main.team.connectGithubFirst"));
  }

  async function requireGithub(folder: string): Promise<GithubRemote> {
    const origin = await teamGit.remote(folder).catch(nullUnlessRefused);
    if (!origin?.github) throw new TeamError("failed", t("main.team.notOnGithubYet"));
    await requireConnected();
    return origin.github;
  }

  /** Has GitHub know the folder's versions as the owner's. They can do without. */
  async function setIdentity(folder: string): Promise<boolean> {
    try {
      await teamGit.setIdentityIfMissing(folder, identityFor(await github.validateToken()));
      return true;
    } catch {
      return false;
    }
  }

  return {
    hasWorkOnNoBranch,
    saveBeforeLeaving,
    isMerging,
    refuseDuringAMerge,
    requireConnected,
    requireGithub,
    setIdentity,
  };
}
