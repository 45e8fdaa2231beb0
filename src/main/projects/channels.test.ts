/*
 * Sends requests through a real registry and project store, and records which projects are
 * reported as shown or gone. The tests are about order: requests that overtake each other, and a
 * closing that fails before the removal.
 */
import { join } from "node:path";
import { expect, test } from "vitest";
import { startShell } from "../../../test/desktop";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createRegistry } from "../ipc/registry";
import { registerProjects } from "./channels";
import { createProjectStore } from "./project-store";

async function openChannels(closeLive = async (_projectId: string) => {}) {
  const projectStore = createProjectStore({ filePath: join(temporaryFolder(), "projects.json") });
  const shop = await projectStore.create({ name: "Shop", localPath: temporaryFolder() });
  const blog = await projectStore.create({ name: "Blog", localPath: temporaryFolder() });
  const shown: (string | null)[] = [];
  const gone: string[] = [];
  const registry = createRegistry();
  registerProjects(registry, {
    shell: startShell(),
    projectStore,
    leftClosed: () => [],
    closeLive,
    shown: (project) => shown.push(project?.name ?? null),
    gone: ({ name }) => gone.push(name),
  });
  return { projectStore, shop, blog, shown, gone, registry };
}

test("a project that is left at once is not shown", async () => {
  const { shop, blog, shown, registry } = await openChannels();
  const watch = (projectId: string | null) => registry.dispatch("project:watch", { projectId });

  // Looking up shop takes a moment, and by then the request for null has a higher number, so shop
  // is dropped.
  await Promise.all([watch(shop.id), watch(null)]);
  // Null needs no lookup and is reported before blog is asked for, which gives the second null.
  // Shop comes back too late again.
  await Promise.all([watch(shop.id), watch(null), watch(blog.id)]);
  expect(shown).toEqual([null, null, "Blog"]);
});

test("a project whose Live stays open leaves only with the whole list", async () => {
  const { projectStore, shop, gone, registry } = await openChannels(async () => {
    // Both projects must still be listed while the closing runs, since a failure has to leave the
    // list as it was.
    expect(await projectStore.list()).toHaveLength(2);
    throw new Error("Korvel could not reach Railway.");
  });
  const removing = registry.dispatch("projects:remove", { id: shop.id });
  await expect(removing).rejects.toThrow("Korvel could not reach Railway.");
  expect(await projectStore.list()).toHaveLength(2);

  await registry.dispatch("projects:reset", {});
  expect(await projectStore.list()).toEqual([]);
  // Each name appears once: the failed removal reported nothing, and the reset reported both in
  // spite of the same error.
  expect(gone).toEqual(["Shop", "Blog"]);
});
