import { expect, test } from "vitest";
import { openPane } from "../../../test/browser-pane";
import { pages, startSite } from "../../../test/site";
import { createRegistry } from "../ipc/registry";
import { registerPane } from "./channels";

test("the pane loads the app of the project on screen for as long as it is asked to", async () => {
  const { port } = await startSite(pages({ "/": "<title>Shop</title>" }));
  const { browserPane, localApps, becomes } = openPane();
  const registry = createRegistry();
  const windows = { keepAppearance() {} };
  registerPane(registry, { browserPane, windows });
  const follow = (projectId: string | null) => registry.dispatch("pane:follow", { projectId });

  localApps.shown({ id: "shop", localPath: process.cwd(), port });
  browserPane.watchingProject("shop");
  await follow("shop");
  await follow(null);
  await becomes(({ answeringFor }) => answeringFor === "shop");
  expect(await registry.dispatch("pane:state", {})).toMatchObject({ forProject: null });

  await follow("shop");
  await becomes(({ hasPage, loading }) => hasPage && !loading);
  expect(await registry.dispatch("pane:state", {})).toMatchObject({
    address: `http://localhost:${port}/`,
    forProject: "shop",
    tabs: [{ title: "Shop", app: true }],
  });
});
