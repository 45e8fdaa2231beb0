/*
 * Follows the browser pane through its states while real sites start, stop, stay silent or send
 * files. The tests wait with becomes until the pane reports a certain state, then compare the rest
 * of that state. The first ones are about the app's tab, which follows the project on screen; the
 * later ones are about the tabs beside it and about downloads.
 */
import { expect, test } from "vitest";
import { openPane } from "../../../test/browser-pane";
import { pages, startSite } from "../../../test/site";
import { until } from "../../../test/until";
import { runCommand } from "./browser-commands";

test("the project's app appears when it answers, and again after each restart", async () => {
  // Started and stopped just to learn a free port, so that the app is known by its port before
  // anything answers there.
  const site = await startSite(pages({}));
  const { port } = site;
  const address = `http://localhost:${port}/`;
  await site.stop();

  const { localApps, terminals, show, becomes } = openPane();
  localApps.started(terminals.open({ projectId: "bakery" }), port);
  show("bakery");
  // The second round is the restart: the same port answers with another title, which the pane has
  // to load without being asked.
  for (const name of ["Bakery", "New bakery"]) {
    const { stop } = await startSite(pages({ "/": `<title>${name}</title>` }), port);
    const shown = await becomes((state) => state.tabs?.[0]?.title === name && !state.loading);
    expect(shown).toMatchObject({
      address,
      hasPage: true,
      forProject: "bakery",
      theirApp: true,
      stopped: false,
      waiting: false,
      answeringFor: "bakery",
    });
    await stop();
    expect(await becomes((state) => state.stopped)).toMatchObject({ address, answeringFor: null });
  }
});

test("an app that answers without a page is waited for, and loaded again when asked", async () => {
  // Takes the connection and drops it, so the port counts as answering although no page ever
  // comes.
  const { port } = await startSite(({ socket }) => void socket.destroy());
  const { browserPane, show, becomes } = openPane();
  show("bakery", port);
  await becomes(({ waiting, loading }) => waiting && loading);
  expect(await becomes(({ loading }) => !loading)).toMatchObject({ hasPage: false, waiting: true });

  browserPane.tryAgain();
  expect(await becomes(({ loading }) => loading)).toMatchObject({ waiting: true, stopped: false });
});

test("an app that leaves its first requests unanswered appears all the same", async () => {
  const answer = pages({ "/": "<title>Bakery</title>" });
  // Counts page loads only, not requests such as the favicon. Loads 1 and 2 hang and load 3 gets
  // the page, so the pane has to try again by itself. A fourth would hang too, so it must also
  // stop once the page is there.
  let loads = 0;
  const { port } = await startSite((request, response) => {
    if (request.headers["sec-fetch-mode"] === "navigate") loads++;
    if (loads === 3) answer(request, response);
  });
  const { show, becomes } = openPane();
  show("bakery", port);
  expect(await becomes(({ hasPage, loading }) => hasPage && !loading)).toMatchObject({
    waiting: false,
    tabs: [{ title: "Bakery" }],
  });
});

test("the page of another project is gone before the app of this one has sent any", async () => {
  const bakery = await startSite(pages({ "/": "<title>Bakery</title>" }));
  // Accepts requests and leaves them open. The pane must therefore be empty because the project
  // changed, not because a new page replaced the old one.
  const silent = await startSite(() => {});
  const { show, becomes } = openPane();
  show("bakery", bakery.port);
  await becomes(({ hasPage, loading }) => hasPage && !loading);

  show("choir", silent.port);
  expect(await becomes(({ forProject }) => forProject === "choir")).toMatchObject({
    hasPage: false,
    canGoBack: false,
    waiting: true,
    tabs: [{ title: "" }],
  });
});

test("each project gets its own app back from the assistant of another", async () => {
  const site = async (name: string) =>
    (await startSite(pages({ "/": `<title>${name}</title>` }))).port;
  const [bakery, choir] = [await site("Bakery"), await site("Choir")];
  const { browserPane, show, becomes } = openPane();
  const title = (name: string) =>
    becomes(({ tabs, loading }) => tabs?.[0]?.title === name && !loading);
  show("choir", choir);
  await title("Choir");
  // Nothing is followed from here on, but the tab still holds the page of the choir when the
  // bakery's assistant takes it over.
  browserPane.follow(null);

  const korvel = (command: "go" | "read", ...args: string[]) => {
    const browser = browserPane.forAssistant(async () => "", "bakery");
    return runCommand(command, args, browser, "bakery");
  };
  await korvel("go", `localhost:${bakery}`);
  expect(await title("Bakery")).toMatchObject({ forProject: "bakery" });
  expect(await korvel("read")).toMatchObject({ ok: true });

  show("choir", choir);
  expect(await title("Choir")).toMatchObject({ forProject: "choir" });
});

test("each project keeps its own tabs beside the tab of the app", async () => {
  const { browserPane, close } = openPane();
  const { watchingProject, newTab, selectTab, closeTab } = browserPane;
  // Writes the tabs as their numbers, with the active one in brackets: "1 [2]" is tab-1 and tab-2,
  // with tab-2 on screen.
  const strip = () => {
    const { tabs = [], activeTab } = browserPane.state();
    return tabs.map(({ id }) => (id === activeTab ? `[${id}]` : id).replace("tab-", "")).join(" ");
  };
  // Tab 1 is the app's, shared by both projects and not to be closed. Closing tab 2 shows its
  // right neighbour 3, and closing 4, the last, shows 3 on its left. Numbers are not used again,
  // so the choir's first tab is 5, and its attempt to select the bakery's tab 3 does nothing. Of
  // the nine tabs at the end eight open, 6 to 13, which makes ten with 1 and 3.
  const steps: [act: () => unknown, strip: string][] = [
    [() => watchingProject("bakery"), "[1]"],
    [() => newTab(null), "1 [2]"],
    [() => newTab("localhost:1"), "1 2 [3]"],
    [() => newTab(null), "1 2 3 [4]"],
    [() => newTab("not an address"), "1 2 3 [4]"],
    [() => selectTab("tab-2"), "1 [2] 3 4"],
    [() => closeTab("tab-2"), "1 [3] 4"],
    [() => watchingProject("choir"), "[1]"],
    [() => newTab(null), "1 [5]"],
    [() => selectTab("tab-3"), "1 [5]"],
    [() => watchingProject("bakery"), "1 [3] 4"],
    [() => selectTab("tab-4"), "1 3 [4]"],
    [() => closeTab("tab-1"), "1 3 [4]"],
    [() => closeTab("tab-4"), "1 [3]"],
    [() => Array.from({ length: 9 }, () => newTab(null)), "1 3 6 7 8 9 10 11 12 [13]"],
  ];
  for (const [act, expected] of steps) {
    act();
    expect(strip(), String(act)).toBe(expected);
  }

  close();
  expect(browserPane.state()).toMatchObject({ address: "", tabs: [], activeTab: null });
  expect([browserPane.go("localhost:1"), newTab(null)]).toEqual([false, false]);
});

test("the owner's browser takes only what the owner downloads from this computer", async () => {
  const { port } = await startSite((_, response) => {
    response.writeHead(200, { "content-disposition": "attachment; filename=cakes.csv" }).end("1");
  });
  const { browserPane, openAddress, becomes } = openPane();
  browserPane.watchingProject("bakery");
  // A download leaves the tab without a page, so its address is empty again when it is over.
  const isOver = () => becomes(({ loading, address }) => !loading && address === "");
  browserPane.newTab(`shop.test:${port}`);
  await isOver();
  await runCommand(
    "tab-open",
    [`localhost:${port}/assistant`],
    browserPane.forAssistant(async () => "", "bakery"),
    "bakery",
  );
  await isOver();
  browserPane.newTab(`localhost:${port}/owner`);
  await until(() => expect(openAddress).toHaveBeenCalled());
  // The owner's local download comes last, after the other two are over, so a single call shows
  // that neither of those was passed on.
  expect(openAddress.mock.calls).toEqual([[`http://localhost:${port}/owner`]]);
});
