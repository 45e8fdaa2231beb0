/*
 * Checks that the public way into the Live database doesn't outlast Korvel. One run opens it and
 * is killed outright, a second in the same home has to close what was left, and then closes its
 * own on a normal end. Railway is a local service whose state the test reads directly, in front of
 * a real Postgres.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { afterAll, expect, test } from "vitest";
import { startKorvel } from "./korvel";
import { writePatternApp } from "./pattern-app";
import { startPostgres } from "./postgres-cluster";
import { BOTH_SET_UP, TWO_PLACES } from "./railway/places";
import { startRailway } from "./railway/railway";
import { startSecretService } from "./secret-service";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";

const postgres = await startPostgres();
afterAll(postgres.stop);

test("Live is closed after a crash and with Korvel's end", async () => {
  // The places are cloned, as the service may change its projects while the constant is shared.
  const railway = await startRailway({
    projects: structuredClone(TWO_PLACES),
    postgres: { port: postgres.port, user: "ada", password: "secret", database: "postgres" },
  });
  const home = temporaryFolder();
  const localPath = join(home, "Bakery");
  writePatternApp(localPath);
  const project = { id: "bakery", name: "Bakery", localPath, ...BOTH_SET_UP };
  mkdirSync(join(home, ".config", "Korvel"), { recursive: true });
  writeFileSync(join(home, ".config", "Korvel", "projects.json"), JSON.stringify([project]));

  const { env } = await startSecretService();
  const build = JSON.stringify({ railwayApi: railway.api });
  const start = () => startKorvel({ home, env: { ...env, KORVEL_TEST_BUILD: build } });
  const invoke = (page: Page, channel: string, input = {}) =>
    page.evaluate(([name, given]) => korvel.invoke(name, { projectId: "bakery", ...given }), [
      channel,
      input,
    ] as const);
  const isPublic = () => railway.state.publicDatabases.length > 0;

  const first = start();
  const page = await first.window();
  await invoke(page, "providers:connect", { provider: "railway", token: "7b0e6a52-of-ana" });
  expect(await invoke(page, "live:open")).toMatchObject({ state: "open" });
  // SIGKILL can't be caught, so Korvel gets no chance to clean up; the check below confirms that
  // the database was left open.
  first.process.kill("SIGKILL");
  await first.ended;
  expect(isPublic()).toBe(true);

  const second = start();
  const again = await second.window();
  // Nothing has been asked of the second run yet, so it closes the database by itself.
  await until(() => expect(isPublic()).toBe(false));
  expect(await invoke(again, "live:open")).toMatchObject({ state: "open" });
  second.process.kill();
  await second.ended;
  // Checked without until: closing has to be finished before the process ends.
  expect(isPublic()).toBe(false);
});
