/*
 * Takes a running Korvel through an update, from the offer in its settings to the window that
 * opens afterwards. `nextVersion` packs the built program under a higher number, and `update`
 * serves it, presses the button and waits for the first process to end. The tests then read the
 * heading in the new window. The home folder ties the steps together: later starts use it again,
 * and leftover processes are found by it.
 */
import { cpSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import type { Page } from "playwright-core";
import { expect, onTestFinished, test } from "vitest";
import { root } from "../scripts/prepare.mjs";
import { firstPage, forgetFirstPage } from "./first-page";
import { startKorvel } from "./korvel";
import { korvelWithPort } from "./korvel-with-port";
import { temporaryFolder } from "./temporary-folder";
import { until } from "./until";
import { packFolder, startUpdateFeed } from "./update-feed";

const NEXT = "0.2.0";
/** They stay beside the built core. */
const NATIVE_PACKAGES = ["@lydell", "@napi-rs", "@photostructure", "node-gyp-build"];

/** This Korvel as its publisher would pack the next one. */
function nextVersion(fault = ""): Buffer {
  // The folder's name matters, as `packFolder` makes it the top folder of the archive.
  const folder = join(temporaryFolder(), "korvel");
  const parts = {
    core: dirname(korvelWithPort),
    bridge: join(root, "dist", "bridge"),
    window: join(root, "dist", "window"),
    "package.json": join(root, "package.json"),
    ...Object.fromEntries(
      NATIVE_PACKAGES.map((name) => [`node_modules/${name}`, join(root, "node_modules", name)]),
    ),
  };
  for (const [name, place] of Object.entries(parts)) {
    cpSync(place, join(folder, name), { recursive: true });
  }
  const start = join(folder, "core", "start.js");
  // The quotes are part of the search, so a version inside a longer string stays as it is. A fault
  // is put in front of the built text.
  writeFileSync(start, fault + readFileSync(start, "utf8").replaceAll('"0.1.0"', `"${NEXT}"`));
  return packFolder(folder);
}

function installed(updates = { address: "", publicKey: "" }) {
  return { KORVEL_TEST_BUILD: JSON.stringify({ isPackaged: true, updates }) };
}

function processesOf(home: string): string[] {
  // Each variable in `environ` ends with a zero byte. With it in the search, the home `/tmp/a`
  // does not match a process whose home is `/tmp/ab`.
  return readdirSync("/proc").filter((id) => {
    try {
      return readFileSync(join("/proc", id, "environ"), "utf8").includes(`HOME=${home}\0`);
    } catch {
      // Many entries of `/proc` are not processes, and a process may end before it is read or
      // belong to another user.
      return false;
    }
  });
}

async function openUpdates(page: Page): Promise<void> {
  await page.getByRole("button", { name: "Settings" }).click();
  await page.getByRole("tab", { name: "Your computer" }).click();
}

/** Starts Korvel on a computer where it was installed, and takes the update that it offers. */
async function update(next: Buffer) {
  const feed = await startUpdateFeed(NEXT, next);
  const home = temporaryFolder();
  const env = installed(feed.settings);
  const first = startKorvel({ home, env });
  const page = await first.window();
  await openUpdates(page);
  await page.getByText(`${NEXT} is ready`).waitFor();

  const profile = join(first.userData, "window");
  forgetFirstPage(profile);
  const pressed = page.getByRole("button", { name: "Update now" }).click();
  await pressed.catch((error) => {
    // The window may close before it has answered the click.
    if (!page.isClosed()) throw error;
  });
  // Exit code 0 and no signal: the old Korvel has to end by itself, not be killed.
  expect(await first.ended).toEqual([0, null]);

  const updated = await firstPage(profile);
  async function end(): Promise<void> {
    await updated.close();
    await until(() => expect(processesOf(home)).toEqual([]));
  }
  onTestFinished(async () => {
    // A test that has called `end` itself has closed the window already.
    if (!updated.isClosed()) await end();
  });
  await openUpdates(updated);
  return { home, env, updated, end };
}

test("an update comes by itself, and is what starts from then on", async () => {
  const { home, env, updated, end } = await update(nextVersion());
  await updated.getByRole("heading", { name: `Korvel ${NEXT} Up to date` }).waitFor();
  // Every process with this home must be gone first, so that the next start is a fresh one.
  await end();

  const later = await startKorvel({ home, env }).window();
  await openUpdates(later);
  await later.getByRole("heading", { name: `Korvel ${NEXT}` }).waitFor();
});

test("an update that does not start costs nobody their Korvel", async () => {
  const { updated } = await update(nextVersion("throw new Error('unfinished');"));
  // The heading names the old version, which shows that the window came back with the program from
  // before.
  await updated.getByRole("heading", { name: "Korvel 0.1.0 New version failed" }).waitFor();
});

test("a copy that was built without a feed says so", async () => {
  const page = await startKorvel({ env: installed() }).window();
  await openUpdates(page);
  await page.getByRole("heading", { name: "Korvel 0.1.0 Cannot update" }).waitFor();
});
