import { done } from "../../../shared/contract/answers";
import {
  dialogChooseFolderChannel,
  projectsCreateChannel,
  projectsListChannel,
  projectsRemoveChannel,
  projectsResetChannel,
  projectsUpdateChannel,
  projectWatchChannel,
} from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import type { Shell } from "../../shell/shell";
import type { AssistantRequests } from "../assistant/assistant-requests";
import type { BrowserPane } from "../browser/browser-pane";
import type { KnownProjects } from "../projects/known-projects";
import type { ProjectStore } from "../projects/project-store";
import type { ProjectWatcher } from "../projects/project-watcher";
import type { Registry } from "./registry";

type Needs = {
  shell: Shell;
  projectStore: ProjectStore;
  knownProjects: KnownProjects;
  projectWatcher: ProjectWatcher;
  assistantRequests: AssistantRequests;
  browserPane: BrowserPane;
  /** Lets go of what other services hold for a folder that is no project any more. */
  forgetFolder: (folder: string) => void;
};

export function registerProjects(registry: Registry, needs: Needs): void {
  const { shell, projectStore, knownProjects, forgetFolder } = needs;
  const { projectWatcher, assistantRequests, browserPane } = needs;

  registry.register(projectsListChannel, projectStore.list);
  registry.register(projectsCreateChannel, projectStore.create);
  registry.register(projectsUpdateChannel, ({ id, patch }) => projectStore.update(id, patch));
  registry.register(projectsRemoveChannel, async ({ id }) => {
    const project = await projectStore.get(id);
    await projectStore.remove(id);
    if (project) forgetFolder(project.localPath);
    return done;
  });
  registry.register(projectsResetChannel, async () => {
    // This is the way out of an unreadable list, so it must work whatever the list holds.
    const projects = await projectStore.list().catch(() => []);
    await projectStore.reset();
    for (const { localPath } of projects) forgetFolder(localPath);
    return done;
  });

  registry.register(dialogChooseFolderChannel, async () => {
    const { focused, all } = shell.windows;
    const path = await shell.dialogs.chooseFolder(focused() ?? all()[0] ?? null, {
      title: t("components.common.chooseFolderToContinue"),
      choose: t("components.github.open"),
      cancel: t("components.common.cancel"),
      newFolder: t("components.github.landsIn"),
    });
    return { path };
  });

  let lastAsked = 0;
  registry.register(projectWatchChannel, async ({ projectId }) => {
    const asked = ++lastAsked;
    if (projectId === null) {
      projectWatcher.stop();
      assistantRequests.stop();
      return done;
    }
    const folder = await knownProjects.repoOf(projectId);
    // The window may have left the project by now.
    if (asked !== lastAsked) return done;
    projectWatcher.watch(projectId, folder);
    // The window need not wait until the assistant can ask.
    assistantRequests.watch(projectId, folder);
    browserPane.watchingProject(projectId);
    return done;
  });
}
