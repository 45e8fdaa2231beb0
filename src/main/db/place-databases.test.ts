import { afterAll, expect, test } from "vitest";
import type { PlaceName } from "../../../shared/contract/places";
import { MOODS } from "../../../test/json-service";
import { startPostgres } from "../../../test/postgres-cluster";
import { startPlaces } from "../../../test/railway/places";
import { until } from "../../../test/until";
import { createLiveAccess } from "./live-access";
import { createPlaceDatabases } from "./place-databases";
import { createPostgresReader } from "./postgres-reader";

const postgres = await startPostgres();
afterAll(postgres.stop);
await createPostgresReader(postgres.address()).run("create table cakes (name text)");

async function setUp() {
  const places = await startPlaces(postgres);
  const liveAccess = createLiveAccess(places);
  const needs = { ...places, liveAccess, patternOrNull: async () => null };
  const { withRailwayPlaceDatabase, withReader } = createPlaceDatabases(needs);
  const { id: projectId } = places.project;
  const read = (place: PlaceName, id = projectId) =>
    withRailwayPlaceDatabase(id, place, async (reader, target) => ({
      target,
      tables: await reader.listTables(),
    }));
  return { ...places, projectId, liveAccess, read, withReader };
}

const found = {
  ok: true,
  value: {
    target: { host: "127.0.0.1", port: postgres.port },
    tables: [{ schema: "public", name: "cakes" }],
  },
};
const failed = (state: string) => ({ ok: false, failure: { state } });

test("Dev's data is read at its own address, and Live's only while Live is open", async () => {
  const { railway, projectStore, projectId, tool, liveAccess, read } = await setUp();
  const dev = { environmentId: "p1-dev", serviceId: "dev-data" };
  railway.state.publicDatabases.push(dev);
  expect(await read("dev")).toEqual(found);
  expect(tool.calls).toEqual([]);

  expect(await read("live")).toEqual(failed("live-private"));
  await liveAccess.open({ projectId });
  await projectStore.update(projectId, { liveOpen: { openedAt: 1, lastUsedAt: 1 } });
  expect(await read("live")).toEqual(found);
  const used = (await projectStore.get(projectId))?.liveOpen?.lastUsedAt;
  expect(used).toBeGreaterThan(1);

  await liveAccess.close({ projectId });
  expect(railway.state.publicDatabases).toEqual([dev]);
  expect(await read("live")).toEqual(failed("live-private"));
});

test("Korvel's own look at Live's data is no use that keeps Live open", async () => {
  const { projectStore, projectId, liveAccess, withReader } = await setUp();
  await liveAccess.open({ projectId });
  const liveOpen = { openedAt: 1, lastUsedAt: 1 };
  const project = await projectStore.update(projectId, { liveOpen });
  expect(await withReader(project, "live", (reader) => reader.listTables())).toHaveLength(1);
  expect(await projectStore.get(projectId)).toMatchObject({ liveOpen });
});

test("Live's data is not called private when Railway does not tell whether it is", async () => {
  const { railway, projectId, liveAccess, read } = await setUp();
  await liveAccess.open({ projectId });
  railway.state.keys = [];
  await expect(read("live")).rejects.toThrow("Not Authorized");
  railway.mood = MOODS["no answer"];
  await expect(read("live")).rejects.toThrow("Could not reach Railway");
});

test.each<[trouble: string, says: string, arrange: (parts: Parts) => unknown]>([
  [
    "there is no key",
    "Connect Railway first",
    ({ vault, projectId }) => vault.remove(`railway:${projectId}`),
  ],
  [
    "the key was taken back",
    "reconnect Railway in Settings",
    ({ railway }) => Object.assign(railway.state, { keys: [] }),
  ],
  [
    "there is no network",
    "Could not reach Railway",
    ({ railway, tool }) => {
      railway.mood = MOODS["no answer"];
      tool.answers.set("connect ", { stderr: "error sending request", code: 1 });
    },
  ],
])("Dev's data cannot be read when %s, and the owner reads why", async (_, says, arrange) => {
  const parts = await setUp();
  await arrange(parts);
  await expect(parts.read("dev")).rejects.toThrow(says);
});

test("without an address Dev's data comes through a tunnel, which ends with the reading", async () => {
  const { tool, read } = await setUp();
  expect(await read("dev")).toEqual(found);
  expect(tool.commands()).toEqual(["connect postgres-dev --tunnel-only --environment p1-dev"]);
  await until(() => expect(tool.tunnels.size).toBe(0));
});

const NOBODY_THERE = "postgresql://ada:secret@127.0.0.1:1/postgres\n";
type Parts = Awaited<ReturnType<typeof setUp>>;
const says = (reply: object) => (parts: Parts) => void parts.tool.answers.set("connect ", reply);

test.each<[trouble: string, state: string, arrange: (parts: Parts) => unknown]>([
  ["the tool is missing", "cli-missing", ({ path }) => Object.assign(path, { value: "/bin" })],
  [
    "nobody knows where the tool is",
    "cli-unknown",
    ({ path }) => Object.assign(path, { value: "/bin", trusted: false }),
  ],
  ["the tool ends", "cannot-open", says({ stderr: "No such service", code: 1 })],
  ["Railway refuses", "railway-refused", says({ stderr: "open failed: connect failed" })],
  [
    "Railway refuses afterwards",
    "railway-refused",
    says({ stdout: `${NOBODY_THERE}Connection to x closed by remote host.\n`, isTunnel: true }),
  ],
  ["nobody answers", "server-unreachable", says({ stdout: NOBODY_THERE, isTunnel: true })],
  [
    "the password is old",
    "sign-in-rejected",
    ({ railway }) => Object.assign(railway.state.postgres, { password: "old" }),
  ],
  [
    "it was never set up",
    "not-set-up",
    ({ projectStore, projectId }) => projectStore.update(projectId, { dev: null }),
  ],
])("Dev's data cannot be read when %s: %s", async (_, state, arrange) => {
  const parts = await setUp();
  await arrange(parts);
  expect(await parts.read("dev")).toEqual(failed(state));
  await until(() => expect(parts.tool.tunnels.size).toBe(0));
});
