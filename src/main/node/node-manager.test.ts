/*
 * Runs the node manager from the first status to a finished install, against a site that the test
 * serves with an archive packed for it. Every setUp makes a site and a manager of its own and
 * gathers in told what the manager announces. The tests then change what the site answers or what
 * lies in the managed folder, and compare the returned state, the announced states and what is
 * left on disk. Shell scripts stand in for Node.js where only its answer matters.
 */
import { execFileSync } from "node:child_process";
import { mkdirSync, readdirSync, symlinkSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { afterEach, expect, onTestFinished, test, vi } from "vitest";
import { root } from "../../../scripts/prepare.mjs";
import type { NodeSetupState } from "../../../shared/contract/node-setup";
import { fetchFrom } from "../../../test/fetch-from";
import { ANSWERS, packNode, serveNodeSite } from "../../../test/node-site";
import { temporaryFolder } from "../../../test/temporary-folder";
import { until } from "../../../test/until";
import { createNodeManager } from "./node-manager";

/**
 * What an install without a project folder ends with.
 */
const READY = { state: "ours-ready", version: "24.20.0" };

afterEach(() => void vi.unstubAllEnvs());

type Computer = {
  /** What the owner's own Node.js does, if there is one. */
  owner?: string;
  /**
   * With riscv64, for which linux has no target, there is nothing to download.
   */
  arch?: string;
  /**
   * Passed in when the folder must hold a copy before the manager is created, or must refuse to be
   * written.
   */
  managedRoot?: string;
};

/** A computer that lacks nearly everything, and the distribution site. */
async function setUp({ owner, arch = "x64", managedRoot = temporaryFolder() }: Computer = {}) {
  const archive = packNode(temporaryFolder());
  const site = await serveNodeSite(archive);
  onTestFinished(site.stop);
  // This folder is the owner's whole path, so a Node.js on the machine that runs the tests stays
  // out of sight.
  const path = temporaryFolder();
  if (owner) writeNode(path, owner);
  const manager = createNodeManager({
    managedRoot,
    unpackProgram: join(root, "dist", "core", "unpack-program.js"),
    userPath: async () => ({ value: path, trusted: true }),
    platform: "linux",
    arch,
    fetchImpl: fetchFrom(site.address),
    now: () => 0,
  });
  const told: NodeSetupState[] = [];
  manager.onProgress((state) => told.push(state));
  return { ...manager, site, archive, managedRoot, told };
}

/**
 * Recursive, because callers also name a bin folder inside a version folder that does not exist
 * yet.
 */
function writeNode(folder: string, script: string): void {
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, "node"), `#!/bin/sh\n${script}\n`, { mode: 0o755 });
}

test("a computer without Node.js gets one that runs, and hears how it goes", async () => {
  const { status, install, activeBinDir, archive, told } = await setUp();
  expect(await status(null)).toEqual({ state: "none" });
  expect(await install(null)).toEqual(READY);
  const downloading = { state: "downloading", totalBytes: archive.length };
  // The whole list is compared, so an extra or misplaced state fails too. The middle count is left
  // open; the first and last are known beforehand as 0 and the archive's length.
  expect(told).toEqual([
    { state: "checking" },
    { ...downloading, receivedBytes: 0 },
    { ...downloading, receivedBytes: expect.any(Number) },
    { ...downloading, receivedBytes: archive.length },
    { state: "verifying" },
    { state: "unpacking" },
    READY,
  ]);
  expect(await status(null)).toEqual(READY);

  // The managed folder comes first so that its node and npm win; /bin is there for sh.
  const env = { PATH: `${activeBinDir()}:/bin` };
  const script = "node -p 6*7; npm --version";
  expect(execFileSync("sh", ["-c", script], { env, encoding: "utf8" })).toMatch(/^42\n\d+\.\d+/);
});

test.each([
  { answer: "without its length", state: "ours-ready" },
  { answer: "packed for the way", state: "ours-ready" },
  { answer: "cut short", state: "network-failed" },
  { answer: "another file", state: "checksum-failed" },
  { answer: "a page", state: "not-an-archive" },
  { answer: "another host", state: "redirected-away" },
  { answer: "plain http", state: "redirected-away" },
  { answer: "404", state: "version-unavailable" },
  { answer: "500", state: "network-failed" },
] as const)("the site answers with $answer: $state", async ({ answer, state }) => {
  const { install, site, managedRoot, told } = await setUp();
  site.answer = ANSWERS[answer];
  expect(await install(null)).toMatchObject({ state });
  expect(told.at(-1)).toMatchObject({ state });
  // A failed install must leave nothing behind, not even .partial, and a good one only the folder
  // of its version.
  expect(readdirSync(managedRoot)).toEqual(state === "ours-ready" ? ["24.20.0"] : []);

  // The same manager must be able to try again after a failure. In the rows that succeeded, this
  // finds the copy already in place.
  site.answer = ANSWERS.whole;
  expect(await install(null)).toEqual(READY);
});

test.each([
  { digest: "", state: "checksum-missing" },
  { digest: "0".repeat(64), state: "checksum-failed" },
])("a list with the digest '$digest': $state", async ({ digest, state }) => {
  const { install, site, managedRoot } = await setUp();
  // A digest of 64 hexadecimal digits can be read from the list, so it fails only when compared
  // with the archive.
  site.digest = digest;
  expect(await install(null)).toEqual({ state });
  expect(readdirSync(managedRoot)).toEqual([]);
});

test("a slow download is waited for, and no second one is begun", async () => {
  const { install, status, site, told } = await setUp();
  let sendRest = () => {};
  // Holds the download after one byte until sendRest is called, which keeps the install running
  // for as long as the test needs.
  site.answer = (response, archive) => {
    response.write(archive.subarray(0, 1));
    sendRest = () => response.end(archive.subarray(1));
  };
  const first = install(null);
  // Only after this is the first install surely in the middle of its download.
  await until(() => expect(told.at(-1)).toMatchObject({ state: "downloading", receivedBytes: 1 }));
  const before = told.length;
  expect(await install(null)).toEqual({ state: "already-running" });
  expect(await status(null)).toEqual({ state: "already-running" });
  // A refused call tells the listeners nothing, so they go on seeing the progress of the first.
  expect(told).toHaveLength(before);

  sendRest();
  expect(await first).toEqual(READY);
  // The checksum list and the archive, each asked for once.
  expect(site.asked).toHaveLength(2);
});

test("a site that falls silent is given up after a while", async () => {
  const { install, site, told } = await setUp();
  site.answer = (response, archive) => response.write(archive.subarray(0, 1));
  // Only the timeouts are faked, so the exchange with the site goes on in real time.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  const installed = install(null);
  // The byte must have arrived before time jumps, or the timer that watches the silence might not
  // be running yet.
  await until(() => expect(told.at(-1)).toMatchObject({ receivedBytes: 1 }));
  vi.advanceTimersByTime(60_000);
  expect(await installed).toEqual({ state: "network-failed" });
});

test("a full disk is told, and the next try has its room back", async () => {
  const { install, site, managedRoot } = await setUp();
  // The link is made when the archive is asked for, because an install removes .partial before it
  // fetches. Every write to /dev/full fails with ENOSPC, which the manager reports as disk-full.
  site.answer = (response, archive, path) => {
    const file = join(managedRoot, ".partial", path.split("/").at(-1) ?? "");
    symlinkSync("/dev/full", file);
    ANSWERS.whole(response, archive);
  };
  expect(await install(null)).toEqual({ state: "disk-full" });
  expect(readdirSync(managedRoot)).toEqual([]);
  site.answer = ANSWERS.whole;
  expect(await install(null)).toEqual(READY);
});

test("where nothing can be written, that is told", async () => {
  // Not even root can create a folder in /sys.
  const { install } = await setUp({ managedRoot: "/sys/korvel" });
  expect(await install(null)).toEqual({ state: "disk-not-writable" });
});

test.each([
  { nvmrc: "22", asked: "/dist/v22.9.0/SHASUMS256.txt" },
  { nvmrc: "23.1.0", asked: "/dist/v23.1.0/SHASUMS256.txt" },
  { nvmrc: "25", asked: "/dist/index.json", state: "version-unavailable" },
  { nvmrc: "20", asked: "/dist/v24.20.0/SHASUMS256.txt" },
])("a project that asks for $nvmrc: $asked", async ({ nvmrc, asked, state = "ours-ready" }) => {
  const { install, site } = await setUp();
  const folder = temporaryFolder();
  writeFileSync(join(folder, ".nvmrc"), nvmrc);
  expect(await install(folder)).toMatchObject({ state });
  // Without the archives, the last path asked for shows which version was settled on, or that the
  // index was as far as it got.
  expect(site.asked.filter((path) => !path.endsWith(".gz")).at(-1)).toBe(asked);
});

test("the newest copy that answers is used, and one that does not is fetched again", async () => {
  const { install, status, refresh, site, managedRoot, activeBinDir, told } = await setUp();
  // As text "9.1.0" would sort above both others, so this also checks that versions are compared
  // by number. The newest, 24.20.0, fails when run, which leaves 22.3.0.
  for (const [version, script] of [
    ["9.1.0", "echo v9.1.0"],
    ["22.3.0", "echo v22.3.0"],
    ["24.20.0", "exit 1"],
  ] as const) {
    writeNode(join(managedRoot, version, "bin"), script);
  }
  await refresh();
  expect(activeBinDir()).toBe(join(managedRoot, "22.3.0", "bin"));
  expect(await status(null)).toEqual({ state: "ours-ready", version: "22.3.0" });
  // The folder for 24.20.0 exists but its program fails, so the install replaces it instead of
  // reusing it.
  expect(await install(null)).toEqual(READY);
  expect(activeBinDir()).toBe(join(managedRoot, "24.20.0", "bin"));

  // With the site gone, only the copy on disk can make this install succeed.
  site.stop();
  // Emptied in place, because the listener keeps pushing into this same array.
  told.length = 0;
  expect(await install(null)).toEqual(READY);
  expect(told).toEqual([{ state: "checking" }, READY]);
});

test("the copy of an earlier run is there for whoever starts something before it has answered", async () => {
  const managedRoot = temporaryFolder();
  const binDir = join(managedRoot, "24.20.0", "bin");
  writeNode(binDir, "echo v24.20.0");
  // Read before any status or refresh, so the answer can only come from the look at the folder
  // when the manager was created.
  expect((await setUp({ managedRoot })).activeBinDir()).toBe(binDir);
});

test("what a version manager keeps for the project counts as the owner's own", async () => {
  // Too old on purpose: a usable version on the path would end the search before the project is
  // asked.
  const { status } = await setUp({ owner: "echo v20.11.1" });
  const home = temporaryFolder();
  vi.stubEnv("HOME", home);
  // The folder holds no program, so the version must come from its name.
  mkdirSync(join(home, ".nvm", "versions", "node", "v97.1.0"), { recursive: true });
  writeFileSync(join(home, ".nvmrc"), "97");
  expect(await status(home)).toEqual({ state: "theirs-ready", version: "97.1.0" });
});

// A copy that fails is reported only if the owner has no Node.js; a good one on the path outweighs
// it. On an unsupported computer, an owner's version that is too old is reported as
// unsupported-platform, since no newer one can be offered.
test.each([
  { owner: "echo v22.0.0", status: { state: "theirs-ready", version: "22.0.0" } },
  {
    owner: "echo v20.11.1",
    status: { state: "theirs-too-old", version: "20.11.1", minimum: "22.0.0" },
  },
  { owner: "echo hello", status: { state: "theirs-unreadable" } },
  {
    owner: "echo broken >&2; exit 1",
    status: { state: "unknown", detail: expect.stringContaining("broken") },
  },
  { arch: "riscv64", status: { state: "unsupported-platform", platform: "linux" } },
  { arch: "riscv64", owner: "echo v20.1.0", status: { state: "unsupported-platform" } },
  { copy: "exit 1", status: { state: "ours-unreadable" } },
  { copy: "exit 1", owner: "echo v22.0.0", status: { state: "theirs-ready" } },
])("$status.state with $copy, $owner", async ({ owner, arch, copy, status: expected }) => {
  const { status, managedRoot } = await setUp({ owner, arch });
  // Written after the manager was created, so status has to read the folder anew.
  if (copy) writeNode(join(managedRoot, "24.20.0", "bin"), copy);
  expect(await status(null)).toMatchObject(expected);
});
