import { join } from "node:path";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import type { AssistantRequests } from "../assistant/assistant-requests";
import type { KnownProjects } from "../projects/known-projects";
import { createAutomaticKeep } from "./automatic-keep";
import { registerHistory } from "./channels";
import { type Checkpoints, createCheckpoints } from "./checkpoints";
import { execGit } from "./exec-git";
import { createGit, type Git } from "./git";
import { createGitSafety } from "./git-safety";
import { createHistoryStarter } from "./history-starter";

type Needs = {
  folders: Shell["app"]["folders"];
  knownProjects: KnownProjects;
  requests: AssistantRequests;
};
type History = Area & {
  git: Git;
  checkpoints: Checkpoints;
  keepBeforeRequest: (projectId: string) => Promise<void>;
};

export function createHistoryArea({ folders, knownProjects, requests }: Needs): History {
  const { userData, home } = folders;
  const safety = createGitSafety({
    execFileImpl: execGit,
    safeDir: join(userData, "git-safety"),
  });
  const git = createGit({ execFileImpl: execGit, safety });
  const checkpoints = createCheckpoints({
    execFileImpl: execGit,
    safety,
    home,
    indexDir: join(userData, "checkpoint-index"),
    whileKorvelWritesTheFolder: requests.whileKorvelWritesTheFolder,
  });

  function forget(projectDir: string): void {
    safety.forget(projectDir);
    checkpoints.forget(projectDir);
  }
  const startHistory = createHistoryStarter({
    execFileImpl: execGit,
    safety,
    home,
    checkpoints,
    forget,
  });

  return {
    git,
    checkpoints,
    keepBeforeRequest: createAutomaticKeep({ knownProjects, checkpoints }),
    channels: (registry) =>
      registerHistory(registry, { knownProjects, git, checkpoints, startHistory }),
    projectGone: ({ localPath }) => forget(localPath),
  };
}
