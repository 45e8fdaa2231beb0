import { join } from "node:path";
import { expect, test } from "vitest";
import { startShell } from "../../../test/desktop";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createRegistry } from "../ipc/registry";
import { registerProjects } from "./channels";
import { createProjectStore } from "./project-store";

test("a project that is left at once is not shown", async () => {
  const projectStore = createProjectStore({ filePath: join(temporaryFolder(), "projects.json") });
  const shop = await projectStore.create({ name: "Shop", localPath: temporaryFolder() });
  const blog = await projectStore.create({ name: "Blog", localPath: temporaryFolder() });
  const shown: (string | null)[] = [];
  const registry = createRegistry();
  registerProjects(registry, {
    shell: startShell(),
    projectStore,
    shown: (project) => shown.push(project?.name ?? null),
    gone: () => {},
  });
  const watch = (projectId: string | null) => registry.dispatch("project:watch", { projectId });

  await Promise.all([watch(shop.id), watch(null)]);
  await Promise.all([watch(shop.id), watch(null), watch(blog.id)]);
  expect(shown).toEqual([null, null, "Blog"]);
});
