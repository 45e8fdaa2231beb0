/*
 * Joins the project channels to the note of openings, the folder watcher and the other areas. When
 * a project is shown or gone, the note is brought up to date first and the other areas hear of it
 * last. Changes that the watcher reports are passed on to the same areas, each of which may leave
 * out the hooks it has no use for.
 */
import { join } from "node:path";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import { registerProjects } from "./channels";
import { createOpenings } from "./openings";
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
  const openings = createOpenings({
    filePath: join(shell.app.folders.userData, "opening-projects.json"),
  });
  const { projectWatcher, onProjectChanged, attachProjectWatcher } = needs.projectChanges;
  onProjectChanged((projectId) => {
    for (const area of others) area.projectChanged?.(projectId);
  });

  return {
    channels: (registry) =>
      registerProjects(registry, {
        shell,
        projectStore,
        leftClosed: openings.leftClosed,
        closeLive,
        shown(project) {
          // The note has to be written before the watcher or another area touches the folder; if
          // that ends the app, the next start still finds the project named there.
          if (project) openings.begin(project.id);
          else openings.finish();
          if (project) projectWatcher.watch(project.id, project.localPath);
          else projectWatcher.stop();
          for (const area of others) area.projectShown?.(project);
        },
        gone(project) {
          openings.forget(project.id);
          for (const area of others) area.projectGone?.(project);
        },
      }),
    windowOpened: attachProjectWatcher,
    // Quitting within the 5 seconds of an opening would otherwise leave the project noted, and so
    // closed at the next start.
    quit: async () => openings.finish(),
  };
}
