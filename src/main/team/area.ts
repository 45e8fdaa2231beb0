/*
 * Wires up the team's work on GitHub and offers it as one area with commands, channels and
 * clean-up. The operations and the opening of projects from GitHub share the same addresses, token
 * reader and git access. Commands and channels both act on the same operations object, so what it
 * holds is common to both.
 */
import { teamCommandSchema } from "../../../shared/contract/assistant";
import { teamChangedEvent, teamPrDraftEvent } from "../../../shared/contract/team";
import type { ShellWindows } from "../../shell/shell";
import type { Area } from "../area";
import { commandFamily } from "../assistant/command-family";
import type { ReadToken } from "../credentials/area";
import type { Checkpoints } from "../history/checkpoints";
import { execGit } from "../history/exec-git";
import type { GitSafety } from "../history/git-safety";
import { pushToAll } from "../ipc/push";
import type { KnownProjects } from "../projects/known-projects";
import type { ProjectStore } from "../projects/project-store";
import type { GithubClient } from "../providers/github-client";
import { registerTeam } from "./channels";
import { createGithubAddresses } from "./github-address";
import { createOpenFromGithub } from "./open-from-github";
import { createTeamCommands } from "./team-commands";
import { createTeamGit } from "./team-git";
import { createTeamOps } from "./team-ops";

type Needs = {
  windows: Pick<ShellWindows, "all">;
  /** GitHub's. */
  host: string;
  github: GithubClient;
  githubTokenOrNull: ReadToken;
  knownProjects: KnownProjects;
  projectStore: ProjectStore;
  checkpoints: Checkpoints;
  gitSafety: GitSafety;
  /**
   * Handed on with the other needs; nothing here calls it.
   */
  historyChanged: (projectId: string) => void;
};

/** What the owner and their team do on GitHub together. */
export function createTeamArea(needs: Needs): Area {
  const { windows, host, githubTokenOrNull: token, knownProjects, checkpoints, gitSafety } = needs;
  const addresses = createGithubAddresses(host);
  const { repository } = checkpoints;
  // Git runs through the same execGit as the history, and on the repository of the checkpoints.
  const teamGit = createTeamGit({ repository, addresses, token, execFileImpl: execGit, gitSafety });
  // The event carries only the project's id, so a window that wants the new state has to ask for
  // it.
  const teamChanged = (projectId: string) => pushToAll(windows, teamChangedEvent, { projectId });
  // The needs are spread first, so that the values made here win over any of the same name.
  const openFromGithub = createOpenFromGithub({ ...needs, addresses, token, teamGit, teamChanged });
  const operations = createTeamOps({
    ...needs,
    addresses,
    token,
    teamGit,
    repoOf: knownProjects.repoOf,
    teamChanged,
  });

  return {
    commands: commandFamily(
      teamCommandSchema.options,
      createTeamCommands({
        team: operations,
        // A draft only goes to the windows, with its title and body; this step sends nothing to
        // GitHub.
        draft: (projectId, title, body) =>
          pushToAll(windows, teamPrDraftEvent, { projectId, title, body }),
      }),
    ),
    channels: (registry) => registerTeam(registry, operations, openFromGithub),
    projectGone: ({ id }) => operations.forget(id),
    // The operations are told to quit first and are not waited for; the area has quit once
    // openFromGithub has.
    async quit() {
      operations.quit();
      await openFromGithub.quit();
    },
  };
}
