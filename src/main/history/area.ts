import { join } from "node:path";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import type { KnownProjects } from "../projects/known-projects";
import { registerHistory } from "./channels";
import { execGit } from "./exec-git";
import { createGit, type Git } from "./git";
import { createGitSafety } from "./git-safety";

type History = Area & { git: Git };

export function createHistoryArea(shell: Shell, knownProjects: KnownProjects): History {
  const safeDir = join(shell.app.folders.userData, "git-safety");
  const safety = createGitSafety({ execFileImpl: execGit, safeDir });
  const git = createGit({ execFileImpl: execGit, safety });

  return {
    git,
    channels: (registry) => registerHistory(registry, { knownProjects, git }),
    projectGone: ({ localPath }) => safety.forget(localPath),
  };
}
