import { join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { startShell } from "../../../test/desktop";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createAssistantRequests } from "../assistant/assistant-requests";
import { createBrowserPane } from "../browser/browser-pane";
import { createKnownProjects } from "../projects/known-projects";
import { createProjectStore } from "../projects/project-store";
import { createProjectWatcher } from "../projects/project-watcher";
import { registerProjects } from "./projects";
import { createRegistry } from "./registry";

test("a project that is left at once is not watched", async () => {
  const shell = startShell();
  const projectStore = createProjectStore({ filePath: join(temporaryFolder(), "projects.json") });
  const shop = await projectStore.create({ name: "Shop", localPath: temporaryFolder() });
  const blog = await projectStore.create({ name: "Blog", localPath: temporaryFolder() });
  const watched = new Set<string>();
  const assistantRequests = createAssistantRequests();
  onTestFinished(assistantRequests.stop);
  const projectWatcher = createProjectWatcher({
    watchImpl(folder) {
      watched.add(folder);
      return { close: () => watched.delete(folder) };
    },
    emit: () => {},
    unwatchable: () => {},
  });
  const registry = createRegistry();
  registerProjects(registry, {
    shell,
    projectStore,
    knownProjects: createKnownProjects(projectStore),
    projectWatcher,
    assistantRequests,
    browserPane: createBrowserPane(shell),
    forgetFolder: () => {},
  });
  const watch = (projectId: string | null) => registry.dispatch("project:watch", { projectId });

  await Promise.all([watch(shop.id), watch(null)]);
  expect([...watched]).toEqual([]);
  await Promise.all([watch(shop.id), watch(null), watch(blog.id)]);
  expect([...watched]).toEqual([blog.localPath]);
});
