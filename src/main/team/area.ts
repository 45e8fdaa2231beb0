import type { Area } from "../area";
import type { Checkpoints } from "../history/checkpoints";
import { execGit } from "../history/exec-git";
import type { GitSafety } from "../history/git-safety";
import type { ProjectStore } from "../projects/project-store";
import type { GithubClient } from "../providers/github-client";
import { registerTeam } from "./channels";
import { createGithubAddresses } from "./github-address";
import { createOpenFromGithub } from "./open-from-github";
import { createTeamGit } from "./team-git";

type Needs = {
  /** GitHub's. */
  host: string;
  github: GithubClient;
  /** The owner's, or null when GitHub is not connected. */
  githubToken: () => Promise<string | null>;
  projectStore: ProjectStore;
  checkpoints: Checkpoints;
  safety: GitSafety;
};

/** What the owner and their team do on GitHub together. */
export function createTeamArea(needs: Needs): Area {
  const { host, github, githubToken: token, projectStore, checkpoints, safety } = needs;
  const addresses = createGithubAddresses(host);
  const { repository } = checkpoints;
  const teamGit = createTeamGit({ repository, addresses, token, execFileImpl: execGit, safety });
  const openFromGithub = createOpenFromGithub({ addresses, token, teamGit, github, projectStore });

  return {
    channels: (registry) => registerTeam(registry, openFromGithub),
    quit: openFromGithub.quit,
  };
}
