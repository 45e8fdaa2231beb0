import { expect, test, vi } from "vitest";
import { pages, startSite } from "../../../test/browser-pane";
import { startTerminals } from "../../../test/terminals";
import { createLocalApps } from "./local-apps";

const wait = { timeout: 20_000 };
const page = pages({ "/": "<h1>Bread</h1>" });

function setUp() {
  const terminals = startTerminals();
  const apps = createLocalApps(terminals.manager);
  const until = (projectId: string, app: unknown) =>
    vi.waitFor(() => expect(apps.of(projectId)).toEqual(app), wait);
  return { ...terminals, apps, until };
}
const at = (port: number, sessionId: string | null, answers = true) => ({
  sessionId,
  address: `http://localhost:${port}/`,
  answers,
});

test("an app of Korvel's goes before those of others, for as long as its terminal lives", async () => {
  const { manager, open, apps, until } = setUp();
  const [app, theirs, own] = [await startSite(page), await startSite(page), await startSite(page)];
  apps.shown({ id: "shop", port: own.port });
  await until("shop", at(own.port, null));

  open({ sessionId: "assistant" });
  apps.named("assistant", [theirs.port]);
  await until("shop", at(theirs.port, "assistant"));

  apps.started(open({ sessionId: "app" }), app.port);
  expect(apps.of("shop")).toEqual(at(app.port, "app", false));
  await until("shop", at(app.port, "app"));
  expect([apps.portOf("app"), apps.portOf("assistant")]).toEqual([app.port, theirs.port]);

  manager.kill("app");
  await until("shop", at(theirs.port, "assistant"));
  manager.kill("assistant");
  await until("shop", at(own.port, null));
  apps.shown(null);
  expect(apps.of("shop")).toBeNull();
});

test("an assistant that speaks of another project's app has not started one", async () => {
  const { open, apps, until } = setUp();
  const [choir, shop] = [await startSite(page), await startSite(page)];
  apps.started(open({ sessionId: "choir", projectId: "choir" }), choir.port);
  await until("choir", at(choir.port, "choir"));
  open({ sessionId: "assistant" });
  apps.named("assistant", [choir.port]);
  apps.named("assistant", [shop.port]);
  await until("shop", at(shop.port, "assistant"));
});
