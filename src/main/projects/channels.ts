/*
 * Answers the window's requests about projects by way of the store, and tells its owner through
 * `shown` and `gone` what has come on screen or left the list. Removing one project and resetting
 * the list both close what is live first, but treat a failure differently: a removal stops there,
 * a reset goes on. Requests to watch a project are numbered, so that a slow lookup can't bring
 * back a project that was left meanwhile.
 */
import { done } from "../../../shared/contract/answers";
import {
  dialogChooseFolderChannel,
  type KorvelProject,
  projectsCreateChannel,
  projectsLeftClosedChannel,
  projectsListChannel,
  projectsRemoveChannel,
  projectsResetChannel,
  projectsUpdateChannel,
  projectWatchChannel,
} from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import type { Shell } from "../../shell/shell";
import { describeError } from "../describe-error";
import { inItsOwnWords } from "../hint-error";
import type { Registry } from "../ipc/registry";
import type { Openings } from "./openings";
import type { ProjectStore } from "./project-store";

type Needs = {
  shell: Pick<Shell, "windows" | "dialogs">;
  projectStore: ProjectStore;
  leftClosed: Openings["leftClosed"];
  /** Closes what the project has open to the internet. */
  closeLive: (projectId: string) => Promise<void>;
  /**
   * Null means that no project is on screen.
   */
  shown: (project: KorvelProject | null) => void;
  gone: (project: KorvelProject) => void;
};

export function registerProjects(registry: Registry, needs: Needs): void {
  const { shell, projectStore, leftClosed, closeLive, shown, gone } = needs;

  registry.register(projectsListChannel, () => projectStore.list().catch(inItsOwnWords));
  registry.register(projectsLeftClosedChannel, async () => leftClosed());
  registry.register(projectsCreateChannel, projectStore.create);
  registry.register(projectsUpdateChannel, ({ id, patch }) => projectStore.update(id, patch));
  registry.register(projectsRemoveChannel, async ({ id }) => {
    // Read before the removal, because `gone` needs the whole record and the store won't have it
    // afterwards.
    const project = await projectStore.get(id);
    // Nobody would know of it any more.
    await closeLive(id);
    // Reached only once the closing has succeeded. If it throws, the project stays listed and the
    // removal can be tried again.
    await projectStore.remove(id);
    if (project) gone(project);
    return done;
  });
  registry.register(projectsResetChannel, async () => {
    // This is the way out of an unreadable list, so it must work whatever the list holds.
    const projects = await projectStore.list().catch(() => []);
    // Each failure is caught on its own; a single rejection would otherwise end the wait for all
    // and skip the reset.
    await Promise.all(
      projects.map(({ id }) =>
        closeLive(id).catch((error) => {
          console.error("[korvel] Live stays open for a forgotten project", describeError(error));
        }),
      ),
    );
    await projectStore.reset();
    // After an unreadable list this is empty, so the list is reset without `gone` being told of
    // any project.
    for (const project of projects) gone(project);
    return done;
  });

  registry.register(dialogChooseFolderChannel, async () => {
    const { focused, all } = shell.windows;
    // The dialog belongs to the focused window, or else to the first one, or to none when no
    // window is open.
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
    // The number is taken before the lookup. If shop gets 1 and blog gets 2 while shop is still
    // being looked up, shop finds 1 against 2 and isn't shown, though its request is still
    // answered as done.
    const asked = ++lastAsked;
    const project = projectId === null ? null : await projectStore.require(projectId);
    // The window may have left the project by now.
    if (asked === lastAsked) shown(project);
    return done;
  });
}
