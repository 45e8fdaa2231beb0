/*
 * Tries the whole setup of an app at Railway against a local Railway and a local command-line tool
 * that share one state. `setUp` builds a fresh world for a test and hands out its parts, which the
 * test then changes to cause a fault. Most runs go through `both`, which begins a setup and
 * applies it. What counts afterwards is the result, the project's record, Railway's state and the
 * commands that the tool received. The objects are shared by reference, so a change takes effect
 * in a setup that was built earlier.
 */
import { mkdirSync, readdirSync, readFileSync, symlinkSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test, vi } from "vitest";
import type { PatternReport } from "../../../shared/contract/pattern";
import { MOODS } from "../../../test/json-service";
import { plainVault } from "../../../test/plain-vault";
import { programsOnPath } from "../../../test/programs-on-path";
import { newRailwayProject, refusal, startRailway } from "../../../test/railway/railway";
import { startRailwayTool } from "../../../test/railway/railway-tool";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createRailwayKeys } from "../credentials/railway-keys";
import { createOwnersEnvironment } from "../node/owners-environment";
import { createProjectStore } from "../projects/project-store";
import { createHttpClient } from "../providers/http-client";
import { createTurns } from "../turns";
import { createRailwayCli } from "./railway-cli";
import { createRailwayClient } from "./railway-client";
import { createRailwaySetup } from "./railway-setup";

const KEY = "7b0e6a52-of-ana";
/**
 * An app that follows the pattern and keeps data, hence one that gets databases. `setUp` lays a
 * test's differences over it.
 */
const REPORT: PatternReport = {
  stack: "node",
  data: "keeps-data",
  parts: [],
  follows: true,
  canRun: true,
  startCommand: "npm run start",
  migrateCommand: "npm run db:migrate",
};

type Parts = Awaited<ReturnType<typeof setUp>>;

async function setUp(report: Partial<PatternReport> = {}) {
  const railway = await startRailway();
  const tool = await startRailwayTool(railway.state);
  const folder = temporaryFolder();
  const projectStore = createProjectStore({ filePath: join(temporaryFolder(), "projects.json") });
  const { id: projectId } = await projectStore.create({
    name: 'Ana\'s "Bakery"',
    localPath: folder,
  });
  const vault = plainVault();
  // Stored under the app's id before anything is asked, since `keys.get` serves the client and the
  // tool alike.
  await vault.set(`railway:${projectId}`, KEY);

  const keys = createRailwayKeys({ vault, beforeRailwayKeyGoes: async () => {} });
  const http = createHttpClient("railway", { fetchImpl: fetch });
  const getToken = () => keys.get(projectId);
  // Notes its arguments in a file `installed` in the folder it runs in, and fails with "No room"
  // where a file `full` lies there.
  const npm = programsOnPath({
    npm: 'echo "$@" >> installed; test ! -e full || { echo No room; exit 1; }',
  });
  // One object that `userPath` returns at each call, so a test can take the programs away later by
  // changing `value` or `trusted`.
  const path = { value: `${npm.PATH.split(":")[0]}:${tool.path}`, trusted: true };
  const ownersEnvironment = createOwnersEnvironment({
    userPath: async () => path,
    activeBinDir: () => null,
  });
  const steps: string[] = [];
  // A copy, so that a test that changes its pattern leaves `REPORT` as it is for the others.
  const pattern = { ...REPORT, ...report };
  const setup = createRailwaySetup({
    projectStore,
    keys,
    clientFor: () => createRailwayClient({ http, api: railway.api, getToken }),
    railwayCliFor: () => createRailwayCli({ ownersEnvironment, getToken }),
    ownersEnvironment,
    checkPattern: async () => pattern,
    inTurn: createTurns(),
    // Makes one text of step and status, such as "projectCreate failed", which the tests count and
    // match.
    emitProgress: ({ step, status }) => steps.push(`${step} ${status}`),
  });
  const project = { projectId };

  // Does what the owner does in two presses. A beginning that is not "ready" is returned as it is,
  // so a fault in either half shows in one result.
  async function both() {
    const begun = await setup.beginRailwaySetupFor(project);
    if (begun.state !== "ready") return begun;
    const { workspaceId, railwayProjectId } = begun;
    return setup.applyRailwaySetupFor({ projectId, workspaceId, railwayProjectId });
  }
  const recorded = () => projectStore.get(projectId);
  return {
    railway,
    tool,
    folder,
    projectStore,
    keys,
    path,
    steps,
    pattern,
    setup,
    project,
    both,
    recorded,
  };
}

test("a new owner gets two empty places in thirty told steps, and a second setup changes nothing", async () => {
  // Another key in the surroundings of Korvel, which must not reach the tool; the check of
  // `called.env` below looks for it.
  vi.stubEnv("STRIPE_KEY", "sk_live_of-ana");
  const { railway, tool, folder, steps, setup, project, both, recorded } = await setUp();
  mkdirSync(join(folder, ".korvel"));
  expect(await setup.railwaySetupStatus(project)).toEqual({ state: "ready" });
  expect(await setup.beginRailwaySetupFor(project)).toEqual({
    state: "ready",
    workspaceId: "w1",
    railwayProjectId: "p1",
  });
  expect(await setup.railwayConfigPlanFor(project)).toMatchObject({
    state: "ok",
    stdout: expect.stringContaining("Plan: 2 to add, 0 to change, 0 to destroy."),
  });
  // Planning has shown two services to add, but has made none.
  expect(railway.state.projects[0]?.services).toEqual([]);
  // Drops the steps of the beginning and the plan above, so that the count below is that of one
  // whole run. The array has to stay the same one, because `emitProgress` holds it.
  steps.length = 0;

  const done = {
    state: "done",
    live: {
      environmentId: "p1-production",
      serviceId: "p1-web",
      address: "https://web-p1-production.up.railway.app",
    },
    dev: {
      environmentId: "p1-dev",
      serviceId: "p1-web",
      address: "https://web-p1-dev.up.railway.app",
    },
  };
  expect(await both()).toEqual(done);
  expect(steps).toHaveLength(30);
  // Thirty different texts among thirty: no step has told the same status twice.
  expect(new Set(steps).size).toBe(30);
  expect(railway.state).toMatchObject({
    projects: [
      {
        name: 'Ana\'s "Bakery"',
        services: [{ name: "web" }, { name: "postgres-production" }, { name: "postgres-dev" }],
      },
    ],
    publicDatabases: [{ environmentId: "p1-dev", serviceId: "p1-postgres-dev" }],
  });
  const { live, dev } = done;
  const record = await recorded();
  expect(record).toMatchObject({
    railwayProject: { projectId: "p1", workspaceId: "w1" },
    live,
    dev,
  });
  // The mark of a setup under way goes once the project itself is recorded.
  expect(record).not.toHaveProperty("railwaySetupStarted");
  // Two lines for two beginnings, the one asked for directly and the one within `both`.
  expect(readFileSync(join(folder, "installed"), "utf8")).toBe(
    "install railway\ninstall railway\n",
  );

  const [called] = tool.calls;
  expect(called?.env).toMatchObject({ RAILWAY_API_TOKEN: KEY, _: "railway" });
  expect(called?.env).not.toHaveProperty("STRIPE_KEY");
  // The key travels in the environment, not among the arguments.
  expect(tool.commands().join()).not.toContain(KEY);
  expect(await both()).toEqual(done);
  expect(railway.state.projects).toHaveLength(1);
});

// Each row spoils one thing in a world that would otherwise work, and names the exact result.
// `satisfies` gives `spoil` its parameter type and has the compiler check the rows.
test.each([
  {
    fault: "no key",
    spoil: ({ keys, project }) => keys.forgetRailwayKeyFor(project.projectId),
    result: { state: "not-connected" },
  },
  {
    fault: "a refused key",
    spoil: ({ railway }) => Object.assign(railway.state, { keys: [] }),
    result: { state: "failed", step: "whoami", detail: expect.stringMatching(/^Unauthorized/) },
  },
  {
    fault: "a key of two workspaces",
    // With two workspaces there is no telling where the project belongs, so the setup stops and
    // gives their number.
    spoil: ({ tool }) =>
      tool.answers.set("whoami", { stdout: '{"workspaces":[{"id":"a"},{"id":"b"}]}' }),
    result: { state: "ambiguous-workspace", count: 2 },
  },
  {
    fault: "no tool",
    spoil: ({ path }) => Object.assign(path, { value: "/nowhere" }),
    result: { state: "cli-missing" },
  },
  {
    fault: "no tool on a path that may be another",
    // Differs from the row above in `trusted` alone: when the owner's path could not be read, a
    // tool that was not found may still be there.
    spoil: ({ path }) => Object.assign(path, { value: "/nowhere", trusted: false }),
    result: { state: "cli-unknown" },
  },
  {
    fault: "an app that does not follow the pattern",
    // Just the parts that are not ok come back, so "starts" is absent from the result.
    spoil: ({ pattern }) =>
      Object.assign(pattern, {
        follows: false,
        parts: [
          { id: "starts", ok: true },
          { id: "migrations", ok: false },
        ],
      }),
    result: { state: "pattern-not-followed", parts: ["migrations"] },
  },
  {
    fault: "a full disk",
    spoil: ({ folder }) => writeFileSync(join(folder, "full"), ""),
    result: { state: "failed", step: "installPackage", detail: "No room" },
  },
  {
    fault: "a limit reached",
    spoil: ({ railway }) => railway.answers.set("projectCreate", refusal("Limit reached")),
    result: { state: "failed", step: "projectCreate", detail: "Limit reached" },
  },
  {
    fault: "no network",
    // The tool still answers `whoami`, so the lost network shows first where the client itself
    // asks Railway.
    spoil: ({ railway }) => Object.assign(railway, { mood: MOODS["no answer"] }),
    result: {
      state: "failed",
      step: "projectCreate",
      detail: "Could not reach Railway. Check your internet connection and try again.",
    },
  },
] satisfies { fault: string; spoil: (parts: Parts) => unknown; result: object }[])(
  "with $fault a setup stops before it has made anything",
  async ({ spoil, result }) => {
    const parts = await setUp();
    await spoil(parts);
    expect(await parts.both()).toEqual(result);
    expect(parts.railway.state.projects).toEqual([]);
    // The last step told is a failed one, so the progress does not end on a step that seems to go
    // on.
    const [last] = parts.steps.slice(-1);
    expect(last).toMatch(/ failed$/);
  },
);

test("without a network the key counts neither as refused nor as good", async () => {
  const { railway, tool, setup, project } = await setUp();
  // This answer of the tool stays for the whole test. What differs is Railway: unreachable, the
  // status is rejected; reachable and without the key, it is "not-connected".
  tool.answers.set("whoami", { stderr: "error sending request", code: 1 });
  railway.mood = MOODS["no answer"];
  await expect(setup.railwaySetupStatus(project)).rejects.toThrow("Could not reach Railway");
  railway.mood = null;
  railway.state.keys = [];
  expect(await setup.railwaySetupStatus(project)).toEqual({ state: "not-connected" });
});

test("whatever stops a setup, the next try goes on with the same project", async () => {
  const { railway, tool, both, recorded } = await setUp();
  // In the order in which a setup gets to them, so each round comes further than the one before.
  const commands = [
    "config apply",
    "environment new",
    "link --project p1 --environment dev",
    "domain",
  ];
  for (const command of commands) {
    tool.answers.set(command, { stderr: `No ${command}`, code: 1 });
    expect(await both()).toMatchObject({ state: "failed", detail: `No ${command}` });
    // The project stays noted after a failure; without that, the next try would have nothing to go
    // on with.
    expect(await recorded()).toMatchObject({ railwaySetupStarted: { projectId: "p1" } });
    // Otherwise the same command would fail again in the next round, before the next one has its
    // turn.
    tool.answers.clear();
  }
  expect(await both()).toMatchObject({ state: "done" });
  expect(railway.state.projects).toHaveLength(1);
});

test("a project counts as made also when nobody heard Railway say so", async () => {
  const { railway, both, recorded } = await setUp();
  const name = 'Ana\'s "Bakery"';
  // A project of the same name was there before, so the name alone cannot tell which one this
  // setup has made.
  railway.state.projects.push(newRailwayProject("older", name));
  // Railway makes the project while the request is waiting, and then answers 502: the work is
  // done, but Korvel hears of a failure.
  railway.waiting.set("projectCreate", async () => {
    railway.state.projects.push(newRailwayProject("made", name));
    railway.answers.set("projectCreate", { status: 502, json: {} });
  });
  expect(await both()).toMatchObject({ state: "failed", step: "projectCreate" });

  railway.waiting.clear();
  railway.answers.clear();
  expect(await both()).toMatchObject({ state: "done" });
  // Still two: the next try took up "made", and neither took the older one nor made a third.
  expect(railway.state.projects.map(({ id }) => id)).toEqual(["older", "made"]);
  expect(await recorded()).toMatchObject({ railwayProject: { projectId: "made" } });
  expect(await recorded()).not.toHaveProperty("railwayProjectAsked");
});

test("a second project is made only when Railway says that the first is gone", async () => {
  const { railway, folder, both, recorded } = await setUp();
  const send = {
    place: "dev",
    commit: "c",
    subject: "Bread",
    from: "local",
    by: "owner",
    at: "2027-01-01T09:00:00.000Z",
    deploymentId: null,
    result: "sent",
    failure: null,
  };
  const sends = join(folder, ".korvel", "deployments.json");
  mkdirSync(join(folder, ".korvel"));
  const sent = () => JSON.parse(readFileSync(sends, "utf8"));
  await both();
  // Both places have something sent to them, so that it shows which of the notes a later setup
  // clears.
  writeFileSync(sends, JSON.stringify({ version: 1, dev: send, live: send, history: [send] }));

  // A failing server does not say that the project is gone, so the setup stops instead of making a
  // second one.
  railway.answers.set("project", { status: 500, json: {} });
  const unchecked = { state: "failed", detail: expect.stringContaining("rather than risk") };
  expect(await both()).toMatchObject(unchecked);
  railway.answers.clear();
  expect(await both()).toMatchObject({ state: "done" });
  expect(sent()).toMatchObject({ dev: send, live: send });

  // Somebody has deleted Dev at Railway, and made another.
  Object.assign(railway.state.projects[0]?.environments[1] ?? {}, { id: "another-dev" });
  expect(await both()).toMatchObject({ state: "done" });
  // What was sent to the old Dev says nothing about the new one, so that note goes, while Live
  // keeps its own.
  expect(sent()).toMatchObject({ dev: null, live: send });

  // Now Railway answers and the recorded project is not among its own, which is what permits a new
  // one.
  railway.state.projects = [newRailwayProject("other", "Someone's")];
  expect(await both()).toMatchObject({ state: "done" });
  expect(await recorded()).toMatchObject({ railwayProject: { projectId: "p2" } });
  // Both places are new and so count as not sent to, but the history stays.
  expect(sent()).toMatchObject({ dev: null, live: null, history: [send] });
});

test("an app that was removed and added again finds its Railway project by what was sent there", async () => {
  const { railway, folder, projectStore, both, recorded, project } = await setUp();
  // Comes first in the list, so taking the first project would be wrong; the app's own becomes
  // "p2".
  railway.state.projects.push(newRailwayProject("other", "Someone's"));
  await both();
  const environmentId = "p2-dev";
  const deployment = { id: "d1", environmentId, serviceId: "p2-web", createdAt: "", folder };
  const logs = { build: [], deployment: [] };
  // The deployment "d1" lies in an environment of "p2", and the note below names "d1". That is the
  // thread from the folder back to the project.
  railway.state.deployments.push({ ...deployment, statuses: ["SUCCESS"], logs });
  const send = {
    place: "dev",
    commit: "c",
    subject: "Bread",
    from: "local",
    by: "owner",
    at: "2027-01-01T09:00:00.000Z",
    deploymentId: "d1",
    result: "sent",
    failure: null,
  };
  const sends = join(folder, ".korvel", "deployments.json");
  mkdirSync(join(folder, ".korvel"));
  writeFileSync(sends, JSON.stringify({ version: 1, dev: send, live: null, history: [send] }));

  // Leaves the record as if the app had just been added, while the folder keeps its notes.
  const forgotten = { railwayProject: null, dev: null, live: null };
  await projectStore.update(project.projectId, forgotten);
  expect(await both()).toMatchObject({ state: "done" });
  expect(await recorded()).toMatchObject({ railwayProject: { projectId: "p2" } });
  // The one of somebody else and the app's own; no third was made.
  expect(railway.state.projects).toHaveLength(2);
  expect(JSON.parse(readFileSync(sends, "utf8"))).toMatchObject({ dev: send });
});

test("a plan that would remove something is never applied, whatever the folder was linked to", async () => {
  const { tool, folder, pattern, setup, project, both } = await setUp();
  await both();
  // The app has ceased to keep data.
  Object.assign(pattern, { data: "no-data" });
  // Forgets the commands of the first setup, which did apply; the last check would find them
  // otherwise.
  tool.calls.length = 0;
  const begun = await setup.beginRailwaySetupFor(project);
  const ids = { railwayProjectId: "p1", workspaceId: "w1" };
  expect(begun).toEqual({ state: "ready", ...ids });
  // The plan below still speaks of `postgres-production`, so the folder was linked to Live again
  // before planning.
  tool.linkElsewhere(folder, "dev");
  const plan = { stdout: expect.stringContaining("- service   postgres-production") };
  expect(await setup.railwayConfigPlanFor(project)).toMatchObject(plan);

  // Once more, since the plan has just changed the link and applying must not rely on it.
  tool.linkElsewhere(folder, "dev");
  // The whole plan is in the detail. The flag `s` lets `.` run over line ends, from the service to
  // the count at the bottom.
  expect(await setup.applyRailwaySetupFor({ ...project, ...ids })).toMatchObject({
    state: "failed",
    step: "configApply(live)",
    detail: expect.stringMatching(/postgres-production.*, 1 to destroy/s),
  });
  expect(tool.commands()).not.toContain("config apply --yes");
});

test("a press too many joins the setup under way, and the key that cannot reach it is forgotten", async () => {
  const { tool, steps, setup, project, keys } = await setUp();
  const [begun, joined] = await Promise.all([
    setup.beginRailwaySetupFor(project),
    setup.beginRailwaySetupFor(project),
  ]);
  // `toBe` asks for the very same object: the second press got the result of the first one, not an
  // equal one of its own.
  expect(joined).toBe(begun);
  // The steps of a single beginning; two runs side by side would have told more.
  expect(steps).toHaveLength(12);

  // `keyCannotReachProject` knows these words, "run `railway link`", as the sign of a key that
  // belongs elsewhere.
  tool.answers.set("config plan", { stderr: "Run `railway link` first", code: 1 });
  const prepared = { ...project, railwayProjectId: "p1", workspaceId: "w1" };
  expect(await setup.applyRailwaySetupFor(prepared)).toMatchObject({ state: "failed" });
  expect(await keys.has(project.projectId)).toBe(false);
});

test("Korvel quits only when it has written down the project that it is making", async () => {
  const { railway, setup, project, recorded } = await setUp();
  let answer = () => {};
  // Resolves when the request has arrived at Railway, which then holds its answer back until
  // `answer` is called. By that time `answer` is the real one, since it is set in the same turn as
  // `tell`.
  const asked = new Promise<void>((tell) => {
    railway.waiting.set("projectCreate", () => {
      tell();
      return new Promise<void>((resolve) => {
        answer = resolve;
      });
    });
  });
  const begun = setup.beginRailwaySetupFor(project);
  await asked;
  // Quitting starts while the answer is still out. The record is read as soon as `quit` resolves,
  // so a `quit` that did not wait would find no project in it.
  const whenQuit = setup.quit().then(recorded);
  answer();
  expect(await whenQuit).toMatchObject({ railwaySetupStarted: { projectId: "p1" } });
  // Lets the setup come to its end, so that none of its work outlives the test.
  await begun;
});

test("a link in the folder is refused before anything is written", async () => {
  const { folder, both } = await setUp();
  const elsewhere = temporaryFolder();
  // Writing to `.railway` would land in the other folder, outside the project.
  symlinkSync(elsewhere, join(folder, ".railway"));
  expect(await both()).toMatchObject({
    state: "failed",
    step: "writeIacFile",
    detail: expect.stringContaining("points somewhere else on this computer"),
  });
  // The error alone would not show it: the other folder has to be empty still.
  expect(readdirSync(elsewhere)).toEqual([]);
});
