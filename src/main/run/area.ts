import type { Area } from "../area";
import type { Git } from "../history/git";
import type { ProjectPorts } from "../ports/project-ports";
import type { KnownProjects } from "../projects/known-projects";
import type { ProjectStore } from "../projects/project-store";
import type { PtyManager } from "../pty/pty-manager";
import type { Scaffolder } from "../scaffold/scaffolder";
import { createUserPath } from "../system/user-path";
import { createAppRunner } from "./app-runner";
import { registerRun } from "./channels";
import { createEnvDetector } from "./environment-check";

type Needs = {
  projectStore: ProjectStore;
  knownProjects: KnownProjects;
  ports: ProjectPorts;
  ptyManager: PtyManager;
  scaffolder: Scaffolder;
  git: Git;
};

export function createRunArea(needs: Needs): Area {
  const { projectStore, knownProjects, ports, ptyManager, scaffolder, git } = needs;
  const appRunner = createAppRunner({
    projectStore,
    ports,
    ptyManager,
    tellTheFolder: (folder, port) => scaffolder.ensure(folder, { port }),
  });
  const envDetector = createEnvDetector({ git, userPath: createUserPath() });

  return {
    channels: (registry) => registerRun(registry, { appRunner, knownProjects, envDetector }),
  };
}
