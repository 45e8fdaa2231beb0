import { isAbsolute, join } from "node:path";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t, tp } from "../../../shared/texts/lookup";
import { removePatiently } from "../fs/remove-patiently";
import type { ProjectStore } from "../projects/project-store";
import type { GithubClient } from "../providers/github-client";
import { createTurns } from "../turns";
import { createUnfinishedWork } from "../unfinished-work";
import type { GithubAddresses } from "./github-address";
import { identityFor } from "./identity";
import { TeamError } from "./team-error";
import type { TeamGit } from "./team-git";

type Needs = {
  addresses: GithubAddresses;
  token: () => Promise<string | null>;
  teamGit: Pick<TeamGit, "clone" | "setIdentityIfMissing">;
  github: Pick<GithubClient, "validateToken">;
  projectStore: Pick<ProjectStore, "create" | "update">;
  teamChanged: (projectId: string) => void;
  historyChanged: (projectId: string) => void;
};
type Asked = { owner: string; name: string; parent: string };

export type OpenFromGithub = ReturnType<typeof createOpenFromGithub>;

/** Copies the owner's apps from GitHub onto this computer. */
export function createOpenFromGithub(needs: Needs) {
  const { addresses, token, teamGit, github, projectStore, teamChanged, historyChanged } = needs;
  const quitting = new AbortController();
  const inTurn = createTurns();
  const unfinished = createUnfinishedWork();

  /** Gives the new project. Whatever fails leaves nothing behind. */
  async function openFromGitHub({ owner, name, parent }: Asked): Promise<KorvelProject> {
    const url = addresses.githubHttpsUrl(owner, name);
    const understood = addresses.parseGithubRemote(url);
    if (understood?.owner !== owner || understood.name !== name || /^\.\.?$/.test(name)) {
      throw new TeamError("failed", t("main.team.notAGithubName"));
    }
    if (!isAbsolute(parent)) throw new TeamError("failed", tp("main.team.chooseFolder"));
    if ((await token()) === null) {
      throw new TeamError("failed", t("main.team.connectGithubFirst"));
    }

    const account = github.validateToken().catch(() => null);
    const folder = join(parent, name);
    await teamGit.clone(url, folder, quitting.signal);
    const { id } = await projectStore.create({ name, localPath: folder }).catch(async (cause) => {
      await removePatiently(folder);
      throw cause;
    });

    const user = await account;
    // Without it the versions carry Korvel's name, which is no reason to fail.
    if (user) await teamGit.setIdentityIfMissing(folder, identityFor(user)).catch(() => {});
    const project = await projectStore.update(id, { githubRepo: { owner, name } });
    teamChanged(id);
    historyChanged(id);
    return project;
  }

  return {
    open(asked: Asked): Promise<KorvelProject> {
      // A window that is loaded anew in the middle of a copy lets the owner ask for it again.
      const place = join(asked.parent, asked.name);
      return unfinished.toItsEnd(inTurn(place, () => openFromGitHub(asked)));
    },
    /** Ends the copies that are under way and takes them away. */
    async quit(): Promise<void> {
      quitting.abort();
      await unfinished.whenDone();
    },
  };
}
