import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import { registerProjects } from "./channels";
import type { ProjectChanges } from "./project-changes";
import type { ProjectStore } from "./project-store";

type Needs = {
  shell: Shell;
  projectStore: ProjectStore;
  projectChanges: ProjectChanges;
  closeLive: (projectId: string) => Promise<void>;
  others: readonly Area[];
};

/** The list of projects. Tells the other areas which project is on screen and which has gone. */
export function createProjectsArea(needs: Needs): Area {
  const { shell, projectStore, closeLive, others } = needs;
  const { projectWatcher, onProjectChanged, attachProjectWatcher } = needs.projectChanges;
  onProjectChanged((projectId) => {
    for (const area of others) area.projectChanged?.(projectId);
  });

  return {
    channels: (registry) =>
      registerProjects(registry, {
        shell,
        projectStore,
        closeLive,
        shown(project) {
          if (project) projectWatcher.watch(project.id, project.localPath);
          else projectWatcher.stop();
          for (const area of others) area.projectShown?.(project);
        },
        gone(project) {
          for (const area of others) area.projectGone?.(project);
        },
      }),
    windowOpened: attachProjectWatcher,
  };
}
