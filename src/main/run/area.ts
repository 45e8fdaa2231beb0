/*
 * Puts together what is needed to run a project: one app runner, one environment detector, and the
 * link that carries recorded ports to the local apps. The link is made as soon as the area is
 * created, while the channels are registered only when the returned channels function is called
 * with a registry.
 */
import type { Area } from "../area";
import type { Git } from "../history/git";
import type { PatternOrNull } from "../pattern/area";
import type { ProjectPorts } from "../ports/project-ports";
import type { KnownProjects } from "../projects/known-projects";
import type { ProjectStore } from "../projects/project-store";
import type { PtyManager } from "../pty/pty-manager";
import type { Equip } from "../scaffold/area";
import type { UserPath } from "../system/user-path";
import { createAppRunner } from "./app-runner";
import { registerRun } from "./channels";
import { createEnvDetector } from "./environment-check";
import type { LocalApps } from "./local-apps";

type Needs = {
  projectStore: ProjectStore;
  knownProjects: KnownProjects;
  ports: ProjectPorts;
  ptyManager: PtyManager;
  localApps: LocalApps;
  equip: Equip;
  git: Git;
  patternOrNull: PatternOrNull;
  userPath: UserPath;
  /** The folder of the Node.js that Korvel keeps, when there is one. */
  activeBinDir: () => string | null;
};

export function createRunArea(needs: Needs): Area {
  const { projectStore, knownProjects, ports, ptyManager, localApps, equip, git } = needs;
  const { patternOrNull, userPath, activeBinDir } = needs;
  const appRunner = createAppRunner({
    projectStore,
    ports,
    ptyManager,
    localApps,
    patternOrNull,
    userPath,
    activeBinDir,
    equip,
  });
  const envDetector = createEnvDetector({ git, userPath, activeBinDir });

  // The runner itself tells the local apps only of a session that it started and its port. A port
  // recorded at any other moment reaches them through this hook.
  ports.onPortRecorded(localApps.portRecorded);

  return {
    channels: (registry) => registerRun(registry, { appRunner, knownProjects, envDetector }),
    projectShown: localApps.shown,
  };
}
