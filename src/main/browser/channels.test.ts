import { join } from "node:path";
import { expect, test, vi } from "vitest";
import { openPane, pages, startSite } from "../../../test/browser-pane";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createRegistry } from "../ipc/registry";
import { createProjectStore } from "../projects/project-store";
import { registerPane } from "./channels";

test("the pane follows the project that is asked for last, at its recorded port", async () => {
  vi.useFakeTimers({ toFake: ["setInterval", "clearInterval"] });
  const projectStore = createProjectStore({ filePath: join(temporaryFolder(), "projects.json") });
  const { id: projectId } = await projectStore.create({ name: "Shop", localPath: "/shop" });
  const { port } = await startSite(pages({ "/": "<title>Shop</title>" }));
  await projectStore.update(projectId, { port });
  const { browserPane, until } = openPane();
  const registry = createRegistry();
  const windows = { all: () => [] };
  registerPane(registry, { browserPane, projectStore, windows, platform: "linux" });
  const follow = (id: string | null) =>
    registry.dispatch("pane:follow", { projectId: id, address: null });

  await Promise.all([follow(projectId), follow(null)]);
  expect(vi.getTimerCount()).toBe(0);
  await Promise.all([follow(null), follow("gone"), follow(projectId)]);
  await until(({ hasPage, loading }) => hasPage && !loading);
  expect(await registry.dispatch("pane:state", {})).toMatchObject({
    address: `http://localhost:${port}/`,
    forProject: projectId,
    tabs: [{ title: "Shop", app: true }],
  });
});
