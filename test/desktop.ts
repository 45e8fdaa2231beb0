import { readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import type { Page } from "playwright-core";
import { afterAll, onTestFinished, vi } from "vitest";
import { root } from "../scripts/prepare.mjs";
import { createShell } from "../src/shell/create-shell";
import type { Shell } from "../src/shell/shell";
import { firstPage } from "./first-page";
import "./own-display";
import { sharedFolder, temporaryFolder } from "./temporary-folder";

const bridgeScript = readFileSync(join(root, "dist", "bridge", "bridge.js"), "utf8");

export const WINDOW = {
  width: 1000,
  height: 700,
  minimum: { width: 840, height: 600 },
  title: "Korvel",
};

type Options = {
  userData?: string;
  platform?: NodeJS.Platform;
  env?: NodeJS.ProcessEnv;
  browserSwitches?: string[];
  paneSwitches?: string[];
};

/** A shell of the test's own, which quits with the test. */
export function startShell(options?: Options) {
  const shell = newShell(options);
  const hasQuit = nextQuit();
  onTestFinished(async () => {
    shell.app.quit();
    await hasQuit;
  });
  return { ...shell, hasQuit };
}

/** One shell for all tests of a file that leave it as they found it: browsers are slow to start. */
export function sharedShell(options?: Options) {
  const userData = sharedFolder();
  let shell: Shell | undefined;
  afterAll(async () => {
    if (!shell) return;
    const hasQuit = nextQuit();
    shell.app.quit();
    await hasQuit;
  });
  return () => {
    shell ??= newShell({ userData, ...options });
    return shell;
  };
}

function nextQuit(): Promise<unknown> {
  return new Promise((resolve) => {
    vi.spyOn(process, "exit").mockImplementation(resolve as typeof process.exit);
  });
}

/** Its browser opens a port for the test. */
function newShell({
  userData = temporaryFolder(),
  platform = process.platform,
  env = {},
  browserSwitches = [],
  paneSwitches = [],
}: Options = {}) {
  return createShell({
    environment: { ...process.env, ...env },
    platform,
    version: "1.0.0",
    isPackaged: true,
    folders: { userData, home: userData, resources: userData },
    bridgeScript,
    browserSwitches: ["--remote-debugging-port=0", ...browserSwitches],
    paneSwitches,
  });
}

/** Opens a page in the shell's window, and gives the means to press keys and buttons in it. */
export async function openPage(shell: Shell, html: string, folder = temporaryFolder()) {
  const file = join(folder, "page.html");
  writeFileSync(file, html);
  const address = pathToFileURL(file).href;
  const window = shell.windows.all()[0] ?? shell.windows.create(WINDOW);
  await window.load(address);
  const page = await pageOf(shell);
  // What a test has set up in the browser would hold for the next one too.
  onTestFinished(() => page.context().browser()?.close());
  return { window, address, page };
}

export function pageOf(shell: Shell): Promise<Page> {
  return firstPage(join(shell.app.folders.userData, "window"));
}
