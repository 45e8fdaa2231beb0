/*
 * Drives the share manager together with an app server in a process of its own, the local apps
 * that watch it and a `cloudflared` under the test's control. `setUp` returns the manager's
 * methods along with the means to steer and observe. `running` waits for the latest program, whose
 * `say` and `leave` play its part, `becomes` waits for a status, and `told` gathers the announced
 * states. Much of this happens in other processes, so the tests wait for results with `until`.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";
import type { ShareState } from "../../../shared/contract/share";
import { t } from "../../../shared/texts/lookup";
import { digestOf, PRINTED, standInCloudflared } from "../../../test/cloudflared";
import { startServerIn } from "../../../test/server-process";
import { temporaryFolder } from "../../../test/temporary-folder";
import { startTerminals } from "../../../test/terminals";
import { until } from "../../../test/until";
import { BUILD_SETTINGS } from "../build-settings";
import { createLocalApps } from "../run/local-apps";
import { artifactFor } from "./cloudflared-artifact";
import { createCloudflaredManager } from "./cloudflared-manager";
import { createShareManager } from "./share-manager";

const LIVE = { state: "live", address: "https://warm-crust-early-oven.trycloudflare.com" };

type Surroundings = {
  isInstalled?: boolean;
  ignoresSigterm?: boolean;
  arch?: string;
  managedRoot?: string;
  /** What a download waits for. */
  beforeFetched?: () => Promise<void>;
};

/** The bakery's app, which runs, and a `cloudflared` in the test's hands. */
async function setUp(surroundings: Surroundings = {}) {
  const { isInstalled = true, ignoresSigterm, managedRoot = temporaryFolder() } = surroundings;
  const localPath = temporaryFolder();
  const site = await startServerIn(localPath);
  const localApps = createLocalApps(startTerminals().manager);
  localApps.shown({ id: "bakery", localPath, port: site.port });
  // Tests begin only when the local apps have seen the server answer.
  await until(() => expect(localApps.of("bakery")?.answers).toBe(true));

  const { program, runs, putInto } = await standInCloudflared({ ignoresSigterm });
  if (isInstalled) putInto(managedRoot);
  const artifact = artifactFor(
    "linux",
    surroundings.arch ?? "x64",
    BUILD_SETTINGS.cloudflaredDigests,
  );
  // `project` hands out this very object, so a test that changes `recorded.port` changes what the
  // manager is told from then on.
  const recorded = { localPath, port: site.port };
  // The Linux release is the program itself, so nothing gets unpacked here and `unpackProgram` is
  // not used.
  const manager = createShareManager({
    cloudflaredManager: createCloudflaredManager({
      managedRoot,
      artifact: artifact && { ...artifact, sha256: digestOf(program) },
      unpackProgram: "",
      // Reached only when the program is not installed yet. A test can hold the download here and
      // act while it is under way.
      async fetchImpl() {
        await surroundings.beforeFetched?.();
        return new Response(program);
      },
    }),
    localApps,
    project: async (id) => (id === "bakery" ? recorded : null),
  });
  // Runs after a failed test too, so that no program outlives it.
  onTestFinished(manager.stopAll);

  const told: ShareState["state"][] = [];
  manager.onChange((_projectId, { state }) => {
    // A live link is told again and again.
    if (told.at(-1) !== state) told.push(state);
  });
  const becomes = (state: unknown) => until(() => expect(manager.status("bakery")).toEqual(state));
  /** The program of the latest link. */
  const running = () =>
    until(() => {
      // A program shows up some time after `start` has resolved, and the error makes `until` try
      // again. After a second `start`, this may still be the first program.
      const run = runs.at(-1);
      if (!run) throw new Error("Nothing has been started.");
      return run;
    });
  return { ...manager, site, localApps, recorded, runs, told, becomes, running };
}

function isAlive(pid: number): boolean {
  try {
    // Signal 0 does nothing to the process. The call only tells whether it is there, by throwing
    // when it is not.
    return process.kill(pid, 0);
  } catch {
    return false;
  }
}
const hasGone = ({ pid }: { pid: number }) => until(() => expect(isAlive(pid)).toBe(false));

test.each([
  { order: "address first", printed: [PRINTED.address, PRINTED.joinedUp] },
  { order: "address last", printed: [PRINTED.joinedUp, PRINTED.address] },
])(
  "a link is handed over once it works, $order, and ends with the owner's press",
  async ({ printed: [first = "", last = ""] }) => {
    const { start, stop, running, becomes, told } = await setUp();
    expect(await start("bakery")).toEqual({ state: "making-link" });
    const run = await running();
    const origin = run.args.at(-1) ?? "";
    expect(run.args).toEqual(["tunnel", "--no-autoupdate", "--url", origin]);
    expect(await (await fetch(origin)).text()).toBe("<h1>Bread</h1>");

    // With one half of the news, whichever it is, the link still counts as being made: `openLink`
    // wants the address, the connection and an answering app together.
    run.say(`${first}between\n`);
    await becomes({ state: "making-link" });
    run.say(last);
    await becomes(LIVE);
    // `openLink` keeps the first address that it has read, so this one is passed over.
    run.say("https://another-one.trycloudflare.com\n");
    expect(stop("bakery")).toEqual({ state: "no-link" });
    await hasGone(run);
    // `openLink` closes the door only after the program has stopped, which is why this comes after
    // `hasGone`.
    await expect(fetch(origin)).rejects.toThrow();
    expect(told).toEqual(["making-link", "live", "no-link"]);
  },
);

test.each([
  {
    says: 'ERR error="Unable to reach the origin service. The service may be down"\n',
    state: { state: "nothing-getting-through" },
  },
  { says: "ERR initial tunnel connection failed\n", state: { state: "could-not-join-up" } },
  {
    says: 'failed to request quick Tunnel: Post "https://api.trycloudflare.com/tunnel": dial tcp: no such host\n',
    state: {
      state: "could-not-make-one",
      detail: "Korvel could not reach the internet just now.",
    },
  },
  { says: null, state: { state: "could-not-make-one", detail: "it stopped (0)" } },
])("a link that comes to nothing ends: $state.state", async ({ says, state }) => {
  const { start, stop, running, becomes, told } = await setUp();
  await start("bakery");
  const run = await running();
  run.say(PRINTED.address + PRINTED.joinedUp);
  await becomes(LIVE);
  // The first three rows are recognised by a printed line, after which `openLink` ends the
  // program. In the last, the program leaves by itself, and the news comes through `onEnded`.
  if (says) run.say(says);
  else run.leave();
  await becomes(state);
  await hasGone(run);
  expect(stop("bakery")).toEqual({ state: "no-link" });
  // There is no `no-link` at the end: once a link has come to nothing, `stop` answers with that
  // state but does not announce it.
  expect(told).toEqual(["making-link", "live", state.state]);
});

test.each([
  { happens: "stops", state: "stopped-with-the-app" },
  { happens: "moves", state: "stopped-the-number-moved" },
  { happens: "makes room for another program", state: "stopped-with-the-app" },
])("an app that $happens takes its link with it", async ({ happens, state }) => {
  // Only intervals are faked. The heartbeat of `openLink` then beats at the test's word, while
  // timeouts and connections keep real time. This has to come before `start`, since an interval
  // made earlier would be a real one.
  vi.useFakeTimers({ toFake: ["setInterval", "clearInterval"] });
  onTestFinished(() => void vi.useRealTimers());
  const { start, site, localApps, recorded, running, becomes } = await setUp();
  await start("bakery");
  const run = await running();
  run.say(PRINTED.address + PRINTED.joinedUp);
  await becomes(LIVE);

  await site.stop();
  if (happens === "moves") recorded.port += 1;
  if (happens === "makes room for another program") {
    // The first server has to be noticed as gone before another takes its port.
    await until(() => expect(localApps.of("bakery")).toBeNull());
    // Something answers at the same port again, but from another folder, and that does not keep
    // the link alive.
    await startServerIn(temporaryFolder(), site.port);
  }
  // This is one beat of `LOOK_EVERY_MS`, at which `openLink` asks `whyOver`.
  vi.advanceTimersByTime(3000);
  await becomes({ state });
  await hasGone(run);
});

test("an app that listens on ::1 alone is shared too", async () => {
  const { start, site, localApps, recorded, running } = await setUp();
  await site.stop();
  const server = createServer((_, response) => void response.end("Rolls")).listen(0, "::1");
  onTestFinished(() => void server.close());
  await once(server, "listening");
  const { port } = server.address() as AddressInfo;
  // Its server is this test's own.
  Object.assign(recorded, { localPath: process.cwd(), port });
  localApps.shown({ id: "bakery", ...recorded });
  await start("bakery");
  expect(await (await fetch((await running()).args.at(-1) ?? "")).text()).toBe("Rolls");
});

test("the program of somebody else at the app's port is not shared", async () => {
  const { start, site, recorded, runs } = await setUp();
  await site.stop();
  const { port } = await startServerIn(temporaryFolder());
  // The recorded port is right and something answers there, but that server runs in another folder
  // than `localPath`.
  recorded.port = port;
  expect(await start("bakery")).toEqual({ state: "nothing-to-share" });
  expect(runs).toEqual([]);
});

test("without an app that answers nothing is started", async () => {
  const { start, status, runs, told } = await setUp();
  // `project` answers null for `choir`. The refusal is announced and kept as the status, not only
  // returned.
  expect(await start("choir")).toEqual({ state: "nothing-to-share" });
  expect(status("choir")).toEqual({ state: "nothing-to-share" });
  expect([runs, told]).toEqual([[], ["nothing-to-share"]]);
});

test("a new link ends the one before, whose last words change nothing", async () => {
  // A first program that ignores SIGTERM lives long enough to speak after the second has started.
  const { start, running, runs, becomes, told } = await setUp({ ignoresSigterm: true });
  await start("bakery");
  const first = await running();
  expect(await start("bakery")).toEqual({ state: "making-link" });
  await until(() => expect(runs).toHaveLength(2));
  // The first link is already closing, so its `end` returns at once and cannot overwrite the state
  // of the second.
  first.say("ERR initial tunnel connection failed\n");
  await hasGone(first);
  runs[1]?.say(PRINTED.address + PRINTED.joinedUp);
  await becomes(LIVE);
  expect(told).toEqual(["making-link", "no-link", "making-link", "live"]);
});

test.each(["stop", "stopAll"] as const)("%s also ends a link that is being made", async (end) => {
  let arrive = () => {};
  const arrived = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  const managedRoot = temporaryFolder();
  const share = await setUp({ managedRoot, isInstalled: false, beforeFetched: () => arrived });
  const { start, status, told, runs } = share;
  const started = start("bakery");
  await until(() => expect(status("bakery")).toEqual({ state: "getting-ready" }));
  // A second press during the download gets the present state and does not begin anew.
  expect(await start("bakery")).toEqual({ state: "getting-ready" });

  await share[end]("bakery");
  // The download finishes only after the link was given up. `start` has to notice that when the
  // install is over, and start nothing.
  arrive();
  expect(await started).toEqual({ state: "no-link" });
  expect(told).toEqual(["getting-ready", "no-link"]);
  // What had been started before would have shown up before.
  const last = spawn(join(managedRoot, "2026.9.0", "cloudflared"), ["tunnel", "last"]);
  onTestFinished(() => void last.kill());
  // The install itself was completed, or there would be nothing to spawn. The only run listed is
  // the one made by hand.
  await until(() => expect(runs.map(({ args }) => args)).toEqual([["tunnel", "last"]]));
});

test("in the end every link is gone, also one whose program does not listen, and none is made", async () => {
  const { start, stopAll, running, runs } = await setUp({ ignoresSigterm: true });
  await start("bakery");
  const { pid } = await running();
  await stopAll();
  // Looked at once, without `until`: `stopAll` may resolve only when the process has gone, even
  // one that ignores SIGTERM.
  expect(isAlive(pid)).toBe(false);
  // `stopAll` is final: a later `start` is answered with `no-link`, though the app still runs.
  expect(await start("bakery")).toEqual({ state: "no-link" });
  expect(runs).toHaveLength(1);
});

test("what cannot be written is told", async () => {
  // Linux lets nobody make folders under `/sys`, so the install fails before anything is
  // downloaded, and the message names the path.
  const { start, status } = await setUp({ isInstalled: false, managedRoot: "/sys/korvel" });
  const detail = expect.stringContaining("/sys/korvel");
  expect(await start("bakery")).toEqual({ state: "could-not-get-ready", detail });
  expect(status("bakery")).toEqual({ state: "could-not-get-ready", detail });
});

test("a computer for which there is no program is told so", async () => {
  // `artifactFor` has no entry for `riscv64` and gives null. The `cannot-here` that follows
  // reaches the owner as a sentence.
  const { start } = await setUp({ isInstalled: false, arch: "riscv64" });
  const detail = t("main.share.cannotHere");
  expect(await start("bakery")).toEqual({ state: "could-not-get-ready", detail });
});
