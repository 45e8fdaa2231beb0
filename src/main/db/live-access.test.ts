import { afterAll, expect, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { startPostgres } from "../../../test/postgres-cluster";
import { startPlaces } from "../../../test/railway/places";
import { readBody, refusal } from "../../../test/railway/railway";
import { createLiveAccess } from "./live-access";

const MINUTE = 60_000;
const postgres = await startPostgres();
afterAll(postgres.stop);

/** A project with a closed Live, and a clock that only goes on while somebody waits. */
async function setUp() {
  const places = await startPlaces(postgres);
  const { railway, projectStore, project } = places;
  const clock = { now: Date.now(), passed: async (_ms: number) => {} };
  const started = clock.now;
  const pause = async (ms: number) => {
    clock.now += ms;
    await clock.passed(clock.now - started);
  };
  const start = (railwayFor = places.railwayFor) =>
    createLiveAccess({ ...places, railwayFor, now: () => clock.now, pause });
  const asked = (operation: string) =>
    railway.calls.filter(({ body }) => readBody(body).name === operation).length;
  const record = async () => (await projectStore.get(project.id))?.liveOpen;
  const isPublic = () => railway.state.publicDatabases.length > 0;
  return { ...places, ...project, projectId: project.id, clock, start, asked, record, isPublic };
}

/** The network of a program that is killed when it asks, or when it would hear the answer. */
function networkUntil(kill: { question: number; isTaken: boolean }) {
  const never = new Promise<never>(() => {});
  let questions = 0;
  let tellKilled = () => {};
  const killed = new Promise<"killed">((resolve) => {
    tellKilled = () => resolve("killed");
  });
  const mortalFetch: typeof fetch = async (address, request) => {
    const isLast = ++questions === kill.question;
    const answer = isLast && !kill.isTaken ? null : await fetch(address, request);
    if (!isLast && answer) return answer;
    tellKilled();
    return never;
  };
  return { killed, mortalFetch };
}

test("a kill at any step of opening leaves nothing open after the next start", async () => {
  const { projectId, railwayThrough, start, record, isPublic } = await setUp();
  const kills: string[] = [];
  for (let question = 1; kills.at(-1) !== "open"; question++) {
    for (const isTaken of [false, true]) {
      const { killed, mortalFetch } = networkUntil({ question, isTaken });
      const opening = start(railwayThrough(mortalFetch)).open({ projectId });
      kills.push(await Promise.race([killed, opening.then(({ state }) => state)]));
      expect(isPublic() && !(await record())).toBe(false);

      await start().sweep("all");
      expect({ isPublic: isPublic(), record: await record() }).toEqual({ isPublic: false });
    }
  }
  expect(kills).toEqual([...Array(10).fill("killed"), "open", "open"]);
});

test("Live is open once its database answers, and closed half an hour after its last use", async () => {
  const { railway, projectId, clock, start, asked, isPublic } = await setUp();
  const live = start();
  const project = { projectId };
  railway.state.postgres.password = "not yet";
  railway.answers.set("tcpProxies", { json: { data: { tcpProxies: [] } } });
  const seen = new Set<string>();
  clock.passed = async (ms) => {
    seen.add((await live.status(project)).state);
    if (ms >= 10_000) railway.answers.delete("tcpProxies");
    if (ms >= 30_000) railway.state.postgres.password = "secret";
  };
  const [first, second] = await Promise.all([live.open(project), live.open(project)]);
  const address = { host: "127.0.0.1", port: postgres.port };
  expect(first).toEqual({ state: "open", address, closesAt: clock.now + 30 * MINUTE });
  expect(second).toEqual(first);
  expect([...seen]).toEqual(["closed"]);
  expect(asked("databasePublicAddress")).toBe(1);

  clock.now += 20 * MINUTE;
  const usedAt = clock.now;
  expect(await live.keepOpen(project)).toMatchObject({ closesAt: usedAt + 30 * MINUTE });
  clock.now += 30 * MINUTE - 1;
  await live.sweep("idle");
  expect(await live.open(project)).toMatchObject({ state: "open" });
  clock.now += 30 * MINUTE;
  await live.sweep("idle");
  expect(isPublic()).toBe(false);
  expect(await live.status(project)).toEqual({ state: "closed" });
});

test.each(["never listed", "never answering"])(
  "an address that is %s is given up, and leaves nothing open",
  async (trouble) => {
    const { railway, projectId, clock, start, record, isPublic } = await setUp();
    const live = start();
    if (trouble === "never answering") railway.state.postgres.port = 1;
    else railway.answers.set("tcpProxies", { json: { data: { tcpProxies: [] } } });
    const before = clock.now;
    expect(await live.open({ projectId })).toEqual({ state: "could-not-open" });
    expect(clock.now - before).toBe(45_000);

    // It appears when nobody waits for it any more.
    railway.answers.delete("tcpProxies");
    await live.sweep("idle");
    expect({ isPublic: isPublic(), record: await record() }).toEqual({ isPublic: false });
  },
);

test("a close ends an opening, whose address may appear after it", async () => {
  const { railway, projectId, clock, start, record, isPublic } = await setUp();
  const live = start();
  railway.answers.set("tcpProxies", { json: { data: { tcpProxies: [] } } });
  const isWaiting = new Promise<void>((resolve) => {
    clock.passed = async (ms) => {
      resolve();
      if (ms >= 40_000) railway.answers.delete("tcpProxies");
    };
  });
  const opening = live.open({ projectId });
  await isWaiting;
  await live.closeIfOpen(projectId);
  expect(await opening).toEqual({ state: "could-not-open" });
  expect({ isPublic: isPublic(), record: await record() }).toEqual({ isPublic: false });
});

test("what could not be closed is tried again by the next sweep", async () => {
  const { railway, projectId, start, record, isPublic } = await setUp();
  const live = start();
  await live.open({ projectId });
  railway.answers.set("closeDatabasePublicAddress", refusal("Try again later"));
  await expect(live.closeIfOpen(projectId)).rejects.toThrow("Railway said: Try again later");
  await live.touch({ projectId });
  expect(await record()).toMatchObject({ lastUsedAt: 0 });

  railway.answers.clear();
  await live.sweep("idle");
  expect({ isPublic: isPublic(), record: await record() }).toEqual({ isPublic: false });
  // Without an opening there is nothing to ask.
  const { length } = railway.calls;
  await live.closeIfOpen(projectId);
  expect(railway.calls).toHaveLength(length);
});

test("a project that was deleted at Railway has nothing open, and one that can't be reached may", async () => {
  const { railway, projectId, start, record } = await setUp();
  const live = start();
  await live.open({ projectId });
  railway.answers.set("services", refusal("Not Authorized"));
  await expect(live.closeIfOpen(projectId)).rejects.toThrow("Not Authorized");
  expect(await record()).toBeDefined();

  railway.answers.clear();
  railway.state.projects.length = 0;
  await live.closeIfOpen(projectId);
  expect(await record()).toBeUndefined();
});

test("what is open is closed also when somebody has renamed it at Railway", async () => {
  const { railway, projectId, start, record, isPublic } = await setUp();
  const live = start();
  await live.open({ projectId });
  Object.assign(railway.state.projects[0]?.services[1] ?? {}, { name: "customers" });
  expect(await live.keepOpen({ projectId })).toMatchObject({ state: "open" });
  await live.close({ projectId });
  expect({ isPublic: isPublic(), record: await record() }).toEqual({ isPublic: false });
});

test("an app without data at Live has nothing to open", async () => {
  const { railway, projectId, projectStore, start, record } = await setUp();
  const nothing = t("main.live.noLiveInformation");
  railway.state.projects[0]?.services.splice(1, 1);
  await expect(start().open({ projectId })).rejects.toThrow(nothing);
  await projectStore.update(projectId, { live: null });
  await expect(start().open({ projectId })).rejects.toThrow(nothing);
  expect(await record()).toBeUndefined();
});
