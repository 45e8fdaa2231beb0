/*
 * Checks which running app counts as a project's own, using real servers, terminals and ports.
 * Changes at a port are noticed only after a while, so most expectations wait through until; those
 * without it must hold at once. The folder in which a server works decides whether it can be the
 * project's.
 */
import { expect, test } from "vitest";
import { freePort } from "../../../test/free-port";
import { startServerIn } from "../../../test/server-process";
import { pages, startSite } from "../../../test/site";
import { temporaryFolder } from "../../../test/temporary-folder";
import { startTerminals } from "../../../test/terminals";
import { until } from "../../../test/until";
import { createLocalApps } from "./local-apps";

const page = pages({ "/": "<h1>Bread</h1>" });
/** In which the sites of these tests work. */
const localPath = process.cwd();

/**
 * Both the terminals and the apps are new for each test, and the apps watch that same terminal
 * manager.
 */
function setUp() {
  const terminals = startTerminals();
  const apps = createLocalApps(terminals.manager);
  const becomes = (projectId: string, app: unknown) =>
    until(() => expect(apps.of(projectId)).toEqual(app));
  return { ...terminals, apps, becomes };
}
const at = (port: number, sessionId: string | null, answers = true) => ({
  sessionId,
  port,
  address: `http://localhost:${port}/`,
  answers,
});

test("an app of Korvel's goes before those of others, for as long as its terminal lives", async () => {
  const { manager, open, apps, becomes } = setUp();
  const [app, theirs, own] = [await startSite(page), await startSite(page), await startSite(page)];
  // This one is known only by the project's port, so it has no session.
  apps.shown({ id: "shop", localPath, port: own.port });
  await becomes("shop", at(own.port, null));

  open({ sessionId: "assistant", cwd: localPath });
  apps.named("assistant", [theirs.port]);
  await becomes("shop", at(theirs.port, "assistant"));

  apps.started(open({ sessionId: "app" }), app.port);
  // A started app takes the first place at once, before its port has answered, hence false here
  // and true a moment later.
  expect(apps.of("shop")).toEqual(at(app.port, "app", false));
  await becomes("shop", at(app.port, "app"));
  expect([apps.portOf("app"), apps.portOf("assistant")]).toEqual([app.port, theirs.port]);

  // Each terminal that ends hands the place to the next in rank: first the app, then what the
  // assistant named, then the project's port.
  manager.kill("app");
  await becomes("shop", at(theirs.port, "assistant"));
  manager.kill("assistant");
  await becomes("shop", at(own.port, null));
  apps.shown(null);
  expect(apps.of("shop")).toBeNull();
});

test("an address that somebody speaks of is no app of the project's", async () => {
  const { open, apps, becomes } = setUp();
  const [folder, elsewhere] = [temporaryFolder(), temporaryFolder()];
  // It works in another folder, so neither the project's port nor the assistant's naming it makes
  // it the shop's app.
  const till = await startServerIn(elsewhere);
  const shop = await startServerIn(folder);
  apps.shown({ id: "shop", localPath: folder, port: till.port });
  open({ sessionId: "assistant", cwd: folder });
  apps.named("assistant", [till.port]);
  apps.named("assistant", [shop.port]);
  await becomes("shop", at(shop.port, "assistant"));
  // The assistant's terminal is still open, but a named server that has ended is dropped, unlike
  // an app that Korvel started.
  await shop.stop();
  await becomes("shop", null);
});

test("another program at the app's port is known until it ends, or the app has another port", async () => {
  const { apps } = setUp();
  const [folder, elsewhere] = [temporaryFolder(), temporaryFolder()];
  const takenBecomes = (port: number | null) =>
    until(() => expect(apps.takenPort("shop")).toBe(port));
  const till = await startServerIn(elsewhere);
  apps.shown({ id: "shop", localPath: folder, port: till.port });
  await takenBecomes(till.port);
  expect(apps.of("shop")).toBeNull();
  await till.stop();
  await takenBecomes(null);

  // The same port is taken once more, so that the next step starts from a known taken port.
  await startServerIn(elsewhere, till.port);
  await takenBecomes(till.port);
  // The other program still runs at the old port; recording a new one is enough to forget it,
  // without waiting.
  apps.portRecorded("shop", await freePort());
  expect(apps.takenPort("shop")).toBeNull();
});

test("an app that runs elsewhere is not what takes the port that it was given", async () => {
  const { open, apps, becomes } = setUp();
  const [folder, elsewhere] = [temporaryFolder(), temporaryFolder()];
  const given = await freePort();
  const shop = await startServerIn(folder);
  // The app is given one port but names another in its terminal, and the one where it really
  // answers is used.
  apps.started(open({ sessionId: "app", cwd: folder }), given);
  apps.named("app", [shop.port]);
  await becomes("shop", at(shop.port, "app"));
  await startServerIn(elsewhere, given);
  await shop.stop();
  // The started app keeps its place and its own port while its terminal lives, only without
  // answering. The stranger at the given port does not replace it.
  await becomes("shop", at(shop.port, "app", false));
});
