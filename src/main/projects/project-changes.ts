import { projectChangedEvent } from "../../../shared/contract/projects";
import { createListeners } from "../../../shared/listeners";
import type { ShellWindow } from "../../shell/shell";
import { pushTo } from "../ipc/push";
import { createProjectWatcher } from "./project-watcher";
import { watchProjectFolder } from "./watch-project-folder";

export type ProjectChanges = ReturnType<typeof createProjectChanges>;

/** Who is told when the folder of the project on screen changes: the core first, then the window. */
export function createProjectChanges() {
  const followers = createListeners<[projectId: string]>();
  let target: ShellWindow | null = null;

  const projectWatcher = createProjectWatcher({
    watchImpl: watchProjectFolder,
    emit: projectChanged,
    unwatchable(projectId, error) {
      console.error("[korvel] project folder not watchable", projectId, error);
    },
  });

  function projectChanged(projectId: string): void {
    followers.tell(projectId);
    if (target) pushTo(target, projectChangedEvent, { projectId });
  }

  function attachProjectWatcher(window: ShellWindow): void {
    target = window;
    window.onClosed(() => {
      if (target !== window) return;
      projectWatcher.stop();
      target = null;
    });
  }

  return {
    projectWatcher,
    /** For what Korvel itself has changed, since not every folder can be watched. */
    projectChanged,
    onProjectChanged: followers.add,
    attachProjectWatcher,
  };
}
