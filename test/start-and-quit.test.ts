/*
 * Starts the whole program as a separate process and checks how it begins and ends: what the first
 * page may do, how a failed start is told, and what a launch does beside one that runs, was killed
 * or still quits. Launches that share a `home` are the ones that meet each other. Waiting for the
 * welcome button comes before the step under test, since it shows that the window works. `ended`
 * gives exit code and signal, so `[0, null]` is an orderly end and `[1, null]` a failure that the
 * program itself reports.
 */
import { mkdirSync, rmdirSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { t } from "../shared/texts/lookup";
import { startKorvel } from "./korvel";
import { descendantsOf, isAlive } from "./processes";
import { pages, startSite } from "./site";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";

const welcome = { name: "Start something new" };

test("a new owner is welcomed by a page that came through the door", async () => {
  const home = temporaryFolder();
  const folder = join(home, ".config/Korvel");
  // The folder is there before the launch and open to others, so the check below covers tightening
  // an existing folder, not just creating one.
  mkdirSync(folder, { recursive: true, mode: 0o755 });
  const page = await startKorvel({ home }).window();
  await page.getByRole("button", welcome).waitFor();
  // Others who use the computer would find the names of the owner's files there.
  expect(statSync(folder).mode & 0o777).toBe(0o700);
  expect(await page.evaluate(() => Object.keys(globalThis.korvel))).toEqual([
    "invoke",
    "on",
    "zoomFactor",
  ]);
  // From a file address, every script on the disk would be the page's own.
  const addScript = page.evaluate(() => {
    // A page that demands trusted types throws as soon as a plain string is assigned to `src`,
    // before the element is appended.
    document.head.append(Object.assign(document.createElement("script"), { src: "other.js" }));
  });
  await expect(addScript).rejects.toThrow("TrustedScriptURL");
});

// `end` is called in each row and does nothing where signals do the work; a row without `signals`
// gets an empty list. The last row takes the first descendant for the browser.
test.each([
  { how: "the window is closed", end: (_: number[], close: () => void) => close() },
  { how: "the system asks it to end", end: () => {}, signals: ["SIGTERM"] as const },
  { how: "it is told twice", end: () => {}, signals: ["SIGINT", "SIGTERM"] as const },
  { how: "the browser is killed", end: ([browser]: number[]) => process.kill(Number(browser), 9) },
])("nothing is left when $how", async ({ end, signals = [] }) => {
  const korvel = startKorvel();
  const page = await korvel.window();
  await page.getByRole("button", welcome).waitFor();
  const { port } = await startSite(pages({ "/": "<title>Open</title>" }));
  const call = (channel: string, input = {}) =>
    page.evaluate(([name, value]) => globalThis.korvel.invoke(name, value), [
      channel,
      input,
    ] as const);
  await call("pane:new-tab", { address: `localhost:${port}` });
  await until(async () => expect(await call("pane:state")).toMatchObject({ hasPage: true }));
  // Listed while everything runs and the pane has its page. Once a parent has died, its children
  // can no longer be found through it.
  const started = descendantsOf(korvel.process);

  end(started, () => page.close());
  for (const signal of signals) korvel.process.kill(signal);
  expect(await korvel.ended).toEqual([0, null]);
  await until(() => expect(started.filter(isAlive)).toEqual([]));
});

// The first program runs, complains and exits with 0. The second exists, but its interpreter does
// not, so it cannot even be started.
test.each([
  { browser: "#!/bin/sh\necho 'No usable sandbox!' >&2", reason: "No usable sandbox!" },
  { browser: "#!/nowhere", reason: "ENOENT" },
])("Korvel fails when its browser does, and tells: $reason", async ({ browser, reason }) => {
  const program = join(temporaryFolder(), "browser");
  writeFileSync(program, browser, { mode: 0o755 });
  const korvel = startKorvel({ env: { KORVEL_BROWSER: program } });
  expect(await korvel.ended).toEqual([1, null]);
  expect(korvel.log()).toMatch(/^Korvel could not open its window/);
  expect(korvel.log()).toContain(reason);
});

test("who can save nothing is told so in a sentence", async () => {
  // A plain file stands where a folder is needed, so nothing can be created below it, not even by
  // root.
  const file = join(temporaryFolder(), "config");
  writeFileSync(file, "");
  const env = { XDG_CONFIG_HOME: file, DISPLAY: "", WAYLAND_DISPLAY: "" };
  const korvel = startKorvel({ env });
  expect(await korvel.ended).toEqual([1, null]);
  const folder = join(file, "Korvel");
  expect(korvel.log()).toBe(`${t("main.start.cannotSave", { folder })}\n`);
});

test("a second launch leaves the first one alone, and a killed one makes room", async () => {
  const home = temporaryFolder();
  const first = startKorvel({ home });
  await (await first.window()).getByRole("button", welcome).waitFor();

  for (const canSave of [true, false]) {
    // What stands in the way of an attempt to write, as a full disk would.
    if (!canSave) mkdirSync(join(first.userData, "attempt"));
    const second = startKorvel({ home });
    expect([await second.ended, second.log()]).toEqual([[0, null], ""]);
    expect(first.process.exitCode).toBeNull();
  }
  // Without this the launch after the kill would meet the same obstacle.
  rmdirSync(join(first.userData, "attempt"));

  // This signal leaves no chance to tidy up, so `next` has to find out by itself that the first
  // one is gone.
  first.process.kill("SIGKILL");
  await first.ended;
  const next = startKorvel({ home });
  await (await next.window()).getByRole("button", welcome).waitFor();
});

test("who starts Korvel again while it still quits gets a window", async () => {
  const home = temporaryFolder();
  const first = startKorvel({ home });
  const page = await first.window();
  await page.getByRole("button", welcome).waitFor();
  // What runs in this terminal holds the quit up for as long as it may.
  await page.evaluate(async (cwd) => {
    const { invoke, on } = globalThis.korvel;
    // Listening starts before the session exists, so no output is missed. The echoed command holds
    // `beg%s` and `un` apart; "begun" in one piece shows that the trap is set.
    const hasBegun = new Promise((resolve) => {
      on("pty:data", (data) => JSON.stringify(data).includes("begun") && resolve(null));
    });
    const session = await invoke("sessions:create", { projectId: "p", cwd, cols: 80, rows: 24 });
    const data = "trap '' HUP TERM; printf 'beg%s' un; while :; do sleep 1; done\r";
    await invoke("sessions:write", { sessionId: Object(session).id, data });
    await hasBegun;
  }, home);

  await page.close();
  const again = startKorvel({ home });
  await (await again.window()).getByRole("button", welcome).waitFor();
  expect(await first.ended).toEqual([0, null]);
});
