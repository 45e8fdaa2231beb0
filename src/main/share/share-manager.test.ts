import { spawn } from "node:child_process";
import { once } from "node:events";
import { type AddressInfo, createServer } from "node:net";
import { join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";
import type { ShareState } from "../../../shared/contract/share";
import { t } from "../../../shared/texts/lookup";
import { digestOf, PRINTED, standInCloudflared } from "../../../test/cloudflared";
import { pages, startSite } from "../../../test/site";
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
  const site = await startSite(pages({ "/": "<h1>Bread</h1>" }));
  const localApps = createLocalApps(startTerminals().manager);
  localApps.shown({ id: "bakery", port: site.port });
  await until(() => expect(localApps.of("bakery")?.answers).toBe(true));

  const { program, runs, putInto } = await standInCloudflared({ ignoresSigterm });
  if (isInstalled) putInto(managedRoot);
  const artifact = artifactFor(
    "linux",
    surroundings.arch ?? "x64",
    BUILD_SETTINGS.cloudflaredDigests,
  );
  const recorded = { port: site.port };
  const manager = createShareManager({
    cloudflared: createCloudflaredManager({
      managedRoot,
      artifact: artifact && { ...artifact, sha256: digestOf(program) },
      unpackProgram: "",
      async fetchImpl() {
        await surroundings.beforeFetched?.();
        return new Response(program);
      },
    }),
    localApps,
    recordedPort: async () => recorded.port,
  });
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
      const run = runs.at(-1);
      if (!run) throw new Error("Nothing has been started.");
      return run;
    });
  return { ...manager, site, localApps, recorded, runs, told, becomes, running };
}

function isAlive(pid: number): boolean {
  try {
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
    const { start, stop, site, running, becomes, told } = await setUp();
    expect(await start("bakery")).toEqual({ state: "making-link" });
    const run = await running();
    const origin = `http://127.0.0.1:${site.port}`;
    expect(run.args).toEqual(["tunnel", "--no-autoupdate", "--url", origin]);

    run.say(`${first}between\n`);
    await becomes({ state: "making-link" });
    run.say(last);
    await becomes(LIVE);
    run.say("https://another-one.trycloudflare.com\n");
    expect(stop("bakery")).toEqual({ state: "no-link" });
    await hasGone(run);
    expect(told).toEqual(["making-link", "live", "no-link"]);
  },
);

test.each([
  {
    says: 'ERR error="Unable to reach the origin service. The service may be down"\n',
    state: { state: "nothing-getting-through" },
  },
  { says: "ERR initial tunnel connection failed\n", state: { state: "could-not-join-up" } },
  { says: null, state: { state: "could-not-make-one", detail: "it stopped (0)" } },
])("a link that comes to nothing ends: $state.state", async ({ says, state }) => {
  const { start, stop, running, becomes, told } = await setUp();
  await start("bakery");
  const run = await running();
  run.say(PRINTED.address + PRINTED.joinedUp);
  await becomes(LIVE);
  if (says) run.say(says);
  else run.leave();
  await becomes(state);
  await hasGone(run);
  expect(stop("bakery")).toEqual({ state: "no-link" });
  expect(told).toEqual(["making-link", "live", state.state]);
});

test.each([
  { happens: "stops", state: "stopped-with-the-app" },
  { happens: "moves", state: "stopped-the-number-moved" },
  { happens: "makes room for another project's", state: "stopped-with-the-app" },
])("an app that $happens takes its link with it", async ({ happens, state }) => {
  vi.useFakeTimers({ toFake: ["setInterval", "clearInterval"] });
  onTestFinished(() => void vi.useRealTimers());
  const { start, site, localApps, recorded, running, becomes } = await setUp();
  await start("bakery");
  const run = await running();
  run.say(PRINTED.address + PRINTED.joinedUp);
  await becomes(LIVE);

  if (happens === "moves") recorded.port += 1;
  if (happens === "makes room for another project's") {
    const { open } = startTerminals();
    localApps.started(open({ sessionId: "choir", projectId: "choir" }), site.port);
    await until(() => expect(localApps.of("choir")?.answers).toBe(true));
  } else {
    await site.stop();
  }
  vi.advanceTimersByTime(3000);
  await becomes({ state });
  await hasGone(run);
});

test("an app that listens on ::1 alone is shared there", async () => {
  const { start, site, localApps, running } = await setUp();
  await site.stop();
  const server = createServer().listen(0, "::1");
  onTestFinished(() => void server.close());
  await once(server, "listening");
  const { port } = server.address() as AddressInfo;
  localApps.shown({ id: "bakery", port });
  await until(() => expect(localApps.of("bakery")).toMatchObject({ port, answers: true }));
  await start("bakery");
  expect((await running()).args.at(-1)).toBe(`http://[::1]:${port}`);
});

test("without an app that answers nothing is started", async () => {
  const { start, status, runs, told } = await setUp();
  expect(await start("choir")).toEqual({ state: "nothing-to-share" });
  expect(status("choir")).toEqual({ state: "nothing-to-share" });
  expect([runs, told]).toEqual([[], ["nothing-to-share"]]);
});

test("a new link ends the one before, whose last words change nothing", async () => {
  const { start, running, runs, becomes, told } = await setUp({ ignoresSigterm: true });
  await start("bakery");
  const first = await running();
  expect(await start("bakery")).toEqual({ state: "making-link" });
  await until(() => expect(runs).toHaveLength(2));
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
  expect(await start("bakery")).toEqual({ state: "getting-ready" });

  await share[end]("bakery");
  arrive();
  expect(await started).toEqual({ state: "no-link" });
  expect(told).toEqual(["getting-ready", "no-link"]);
  // What had been started before would have shown up before.
  const last = spawn(join(managedRoot, "2026.9.0", "cloudflared"), ["tunnel", "last"]);
  onTestFinished(() => void last.kill());
  await until(() => expect(runs.map(({ args }) => args)).toEqual([["tunnel", "last"]]));
});

test("in the end every link is gone, also one whose program does not listen, and none is made", async () => {
  const { start, stopAll, running, runs } = await setUp({ ignoresSigterm: true });
  await start("bakery");
  const { pid } = await running();
  await stopAll();
  expect(isAlive(pid)).toBe(false);
  expect(await start("bakery")).toEqual({ state: "no-link" });
  expect(runs).toHaveLength(1);
});

test("what cannot be written is told to whoever looks, and to whoever asked", async () => {
  const { start, status } = await setUp({ isInstalled: false, managedRoot: "/sys/korvel" });
  await expect(start("bakery")).rejects.toThrow("/sys/korvel");
  expect(status("bakery")).toEqual({
    state: "could-not-get-ready",
    detail: expect.stringContaining("/sys/korvel"),
  });
});

test("a computer for which there is no program is told so", async () => {
  const { start } = await setUp({ isInstalled: false, arch: "riscv64" });
  const detail = t("main.share.cannotHere");
  expect(await start("bakery")).toEqual({ state: "could-not-get-ready", detail });
});
