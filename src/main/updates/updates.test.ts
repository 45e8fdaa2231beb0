/*
 * Runs the updater against a local feed with the real readFeed and fetchUpdate, so signatures,
 * digests, unpacking and moving into place are all put to the test. startUpdates prepares a
 * release, its feed and an empty place for versions, and records each state that is told. Tests
 * wait for a state with reaches after a check, and call quit to have a fetched version moved to
 * where the next start looks.
 */
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test, vi } from "vitest";
import type { UpdateState } from "../../../shared/contract/updates";
import { temporaryFolder } from "../../../test/temporary-folder";
import { until } from "../../../test/until";
import { ANSWERS, packFolder, signed, startUpdateFeed } from "../../../test/update-feed";
import { fetchUpdate } from "./fetch-update";
import { giveUp } from "./installed-versions";
import { readFeed } from "./update-feed";
import { createUpdates } from "./updates";

/**
 * Comes from the build output, so a build has to exist before these tests can unpack anything.
 */
const unpackProgram = join(import.meta.dirname, "../../../dist/core/unpack-program.js");

async function startUpdates(version = "1.5.0") {
  const release = temporaryFolder();
  mkdirSync(join(release, "core"));
  writeFileSync(join(release, "core", "start.js"), "x".repeat(1_000_000));
  const feed = await startUpdateFeed(version, packFolder(release));

  const folder = join(temporaryFolder(), "versions");
  const states: UpdateState[] = [];
  const restart = vi.fn();
  const updates = createUpdates({
    current: "1.4.2",
    isPackaged: true,
    findNewest: () =>
      readFeed({ ...feed.settings, computer: `${process.platform}-${process.arch}` }),
    fetchUpdate: (update, hear) => fetchUpdate({ update, folder, unpackProgram, hear }),
    settle: async () => {},
    restart,
    notify: ({ state }) => states.push(state),
  });
  // Looks at the last state only, so it suits states that stay, such as ready or failed.
  const reaches = (kind: UpdateState["kind"]) =>
    until(() => expect(states.at(-1)).toMatchObject({ kind }));
  const installed = () => (existsSync(folder) ? readdirSync(folder) : []);
  return { feed, folder, installed, states, reaches, restart, updates };
}

test("a newer version comes by itself, and is there for the next start", async () => {
  const { feed, folder, installed, states, reaches, restart, updates } = await startUpdates();
  // Nothing is ready yet, so this must not restart, neither now nor once the download is there.
  updates.install();
  await updates.check();
  await reaches("ready");
  // Downloading can be told many times as the percent grows, so repeats in a row count as one.
  expect(states.map(({ kind }) => kind).filter((kind, at, all) => kind !== all[at - 1])).toEqual([
    "checking",
    "downloading",
    "ready",
  ]);
  expect(states.at(-2)).toEqual({ kind: "downloading", version: "1.5.0", percent: 100 });

  const asked = feed.asked.length;
  await updates.check();
  expect(feed.asked).toHaveLength(asked);
  expect(restart).not.toHaveBeenCalled();
  updates.install();
  updates.install();
  expect(restart).toHaveBeenCalledOnce();

  // Until quit, the version lies unpacked in a getting- folder. Two quits at once must move it
  // only once: a second run would clear 1.5.0 and find nothing left to move.
  expect(installed()).not.toContain("1.5.0");
  await Promise.all([updates.quit(), updates.quit()]);
  expect(readFileSync(join(folder, "1.5.0", "core", "start.js"))).toHaveLength(1_000_000);
});

// The same version, a lower patch, and a lower major whose other parts are higher.
test.each(["1.4.2", "1.4.0", "0.9.9"])("version %s is no update", async (version) => {
  const { states, updates } = await startUpdates(version);
  await updates.check();
  expect(states).toEqual([{ kind: "checking" }, { kind: "up-to-date" }]);
});

test("a version that is here and does not start is not fetched again", async () => {
  const { feed, folder, reaches, updates } = await startUpdates();
  const place = join(folder, "1.5.0");
  mkdirSync(place, { recursive: true });
  giveUp(place);
  await updates.check();
  await reaches("failed");
  // The one request is for the feed itself; fetchUpdate throws before it asks for the archive.
  expect(feed.asked).toHaveLength(1);
});

test("a version that was brought along from another kind of computer is fetched for this one", async () => {
  const { folder, reaches, updates } = await startUpdates();
  const place = join(folder, "1.5.0");
  mkdirSync(place, { recursive: true });
  writeFileSync(join(place, "works"), "plan9-mips");
  await updates.check();
  await reaches("ready");
  await updates.quit();
  // The foreign mark is gone, which shows that the old folder was replaced and not filled up.
  expect(readdirSync(place)).toEqual(["core"]);
});

const digest = "0".repeat(64);

// The rows fail at different steps: ../../1.5.0 at the schema, 1.6.0 at the signature made for
// 1.5.0, and the signed digest only once the archive has arrived and been hashed.
test.each([
  { what: "a signature of another version", newest: { version: "1.6.0" } },
  { what: "another digest than the signed one", newest: { digest } },
  {
    what: "a signed digest of another file",
    newest: { digest, signature: signed("1.5.0", digest) },
  },
  { what: "no signature", newest: { signature: "" } },
  { what: "a version that leads elsewhere", newest: { version: "../../1.5.0" } },
  { what: "a broken download", answer: ANSWERS["cut short"] },
  { what: "a page in place of the archive", answer: ANSWERS["another file"] },
  { what: "no archive", answer: ANSWERS[404] },
])("$what changes nothing, and the next check tries again", async ({ newest, answer }) => {
  const { feed, installed, reaches, updates } = await startUpdates();
  const whole = { newest: feed.newest, answer: feed.answer };
  // Builds a new object for newest, so the one kept in whole stays as it was. Rows without an
  // answer pass undefined, which Object.assign skips.
  Object.assign(feed, { newest: { ...feed.newest, ...newest } }, answer && { answer });
  await updates.check();
  await reaches("failed");
  await updates.quit();
  // Not even a getting- folder may remain, since fetchUpdate removes its own when it fails.
  expect(installed()).toEqual([]);

  Object.assign(feed, whole);
  await updates.check();
  await reaches("ready");
});
