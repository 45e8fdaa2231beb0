/*
 * Creates a private repository for an app that has no remote yet, sends one branch there and
 * records the place in the project. The refusals and the saving of open work come before
 * createRepo, so an app that is turned down leaves nothing behind on GitHub. After it the order is
 * fixed: the origin, the push, the remote head, and then the project's own record.
 */
import { t } from "../../../shared/texts/lookup";
import type { Checkpoints } from "../history/checkpoints";
import type { ProjectStore } from "../projects/project-store";
import type { GithubClient } from "../providers/github-client";
import type { GithubAddresses } from "./github-address";
import { nullUnlessRefused, TeamError } from "./team-error";
import type { TeamGit } from "./team-git";
import type { Place, TeamWork } from "./team-work";

/** What GitHub lets an app be called. */
export const GITHUB_NAME = /^(?!\.{1,2}$)[\w.-]{1,100}$/;

type Needs = {
  addresses: GithubAddresses;
  teamGit: TeamGit;
  checkpoints: Pick<Checkpoints, "exclusive" | "keepUnsaved" | "repository">;
  github: Pick<GithubClient, "createRepo">;
  projectStore: Pick<ProjectStore, "update">;
  work: TeamWork;
};

export function refuseGithubName(name: string): void {
  if (!GITHUB_NAME.test(name)) throw new TeamError("failed", t("main.team.notAGithubName"));
}

/** Makes a private repository on GitHub for an app, and sends its versions there. */
export function createPutOnGithub(needs: Needs) {
  const { addresses, teamGit, checkpoints, github, projectStore, work } = needs;

  return async function putOnGithub(
    { projectId, folder }: Place,
    name: string,
    org: string | null,
  ): Promise<void> {
    if ((await teamGit.remote(folder).catch(nullUnlessRefused)) !== null) {
      throw new TeamError("failed", t("main.team.alreadyOnGithub"));
    }
    await work.requireConnected();
    await work.refuseDuringAMerge(folder);
    // A branch that can't be read is treated like no branch at all.
    const branch = await teamGit.currentBranch(folder).catch(() => null);
    if (branch === null) throw noVersionYet();
    // All versions of the bigger folder would go along, and with them files of other projects.
    if ((await checkpoints.repository(folder)).isPartOfBigger) {
      throw new TeamError("failed", t("screens-more.keep.inside"));
    }

    // Saving comes before the check for local data, so that the check also sees what was saved
    // just now.
    await checkpoints.keepUnsaved(folder, "Unsaved work before putting it on GitHub");
    const line = await lineToSend(folder, branch);
    await teamGit.refuseLocalDataInSend(folder, line);

    const repo = await github.createRepo({ name, org, private: true });
    // The owner comes from GitHub's answer, because org may be null.
    const address = addresses.githubHttpsUrl(repo.owner, repo.name);
    await checkpoints.exclusive(folder, () => teamGit.addOrigin(folder, address));
    const outcome = await teamGit.push(folder, line);
    // "protected" and "rejected" come back as values and don't throw, so they have to be turned
    // into an error here. The project's record is then not written.
    if (outcome !== "pushed") {
      const said = `git's send to GitHub ended as "${outcome}".`;
      throw new TeamError("rejected", t("main.team.githubDidNotTakeIt"), { said });
    }
    await checkpoints.exclusive(folder, () => teamGit.setRemoteHead(folder, line));
    await projectStore.update(projectId, { githubRepo: { owner: repo.owner, name: repo.name } });
    await work.setIdentity(folder);
  };

  // Prefers main to the branch you are on: with main and menu, main is sent even from menu; with
  // menu alone, menu is. A fresh git folder can name a current branch that has no version yet,
  // which is why the name is looked up in the list.
  async function lineToSend(folder: string, current: string): Promise<string> {
    const branches = (await teamGit.branches(folder)).filter(({ local }) => local);
    const line = ["main", current].find((wanted) => branches.some(({ name }) => name === wanted));
    if (!line) throw noVersionYet();
    return line;
  }
}

function noVersionYet(): TeamError {
  return new TeamError("failed", t("main.team.startVersionsFirst"));
}
