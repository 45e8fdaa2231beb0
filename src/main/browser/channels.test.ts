/*
 * Drives the pane through the registry, with a small site of the test's own standing in for the
 * project's app. setUp joins the pane, the list of local apps and the channels, and the tests then
 * wait for the state they expect, because loading goes on after a request has been answered.
 */
import { expect, test } from "vitest";
import { openPane } from "../../../test/browser-pane";
import { pages, startSite } from "../../../test/site";
import { until } from "../../../test/until";
import { createRegistry } from "../ipc/registry";
import { registerPane } from "./channels";

function setUp() {
  const { browserPane, localApps, becomes } = openPane();
  const registry = createRegistry();
  // No test here sends an appearance, so keepAppearance has nothing to do.
  registerPane(registry, { browserPane, windows: { keepAppearance() {} } });
  const follow = (projectId: string | null, address: string | null = null) =>
    registry.dispatch("pane:follow", { projectId, address });
  // Without a port the project is on screen but no address is known for it, which the second test
  // relies on.
  function show(port?: number): void {
    localApps.shown({ id: "shop", localPath: process.cwd(), port });
    browserPane.watchingProject("shop");
  }
  return { localApps, becomes, follow, show, state: () => registry.dispatch("pane:state", {}) };
}

test("the pane loads the app of the project on screen for as long as it is asked to", async () => {
  const { port } = await startSite(pages({ "/": "<title>Shop</title>" }));
  const { localApps, becomes, follow, show, state } = setUp();
  show(port);
  await follow("shop");
  // Following ends before the app is known to answer. The null forProject checked below then shows
  // that an answering app alone loads nothing.
  await follow(null);
  await until(() => expect(localApps.of("shop")).toMatchObject({ answers: true }));
  expect(await state()).toMatchObject({ forProject: null, answeringFor: null });

  await follow("shop");
  await becomes(({ hasPage, loading }) => hasPage && !loading);
  expect(await state()).toMatchObject({
    address: `http://localhost:${port}/`,
    forProject: "shop",
    answeringFor: "shop",
    tabs: [{ title: "Shop", app: true }],
  });
  await follow(null);
  // The page stays in the tab when following ends, so forProject keeps its value while
  // answeringFor is cleared.
  expect(await state()).toMatchObject({ forProject: "shop", answeringFor: null, waiting: false });
});

test("an app is found where the window says that it is", async () => {
  const { port } = await startSite(pages({ "/": "<title>Shop</title>" }));
  const { becomes, follow, show } = setUp();
  show();
  await follow("shop", `localhost:${port}`);
  await becomes(({ tabs }) => tabs?.[0]?.title === "Shop");
});
