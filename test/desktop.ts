import { readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { chromium, type Page } from "playwright-core";
import { onTestFinished, vi } from "vitest";
import { root } from "../scripts/prepare.mjs";
import { createShell } from "../src/shell/create-shell";
import type { Shell } from "../src/shell/shell";
import "./own-display";
import { temporaryFolder } from "./temporary-folder";

const bridgeScript = readFileSync(join(root, "dist", "bridge", "bridge.js"), "utf8");

export const WINDOW = {
  width: 1000,
  height: 700,
  minimum: { width: 840, height: 600 },
  title: "Korvel",
  chrome: {},
};

type Options = {
  userData?: string;
  platform?: NodeJS.Platform;
  env?: NodeJS.ProcessEnv;
  browserSwitches?: string[];
  paneSwitches?: string[];
};

/** A shell of the test's own, which quits with the test. Its browser opens a port for the test. */
export function startShell({
  userData = temporaryFolder(),
  platform = process.platform,
  env = {},
  browserSwitches = [],
  paneSwitches = [],
}: Options = {}) {
  const shell = createShell({
    environment: { ...process.env, ...env },
    platform,
    version: "1.0.0",
    isPackaged: true,
    folders: { userData, home: userData, resources: userData },
    bridgeScript,
    browserSwitches: ["--remote-debugging-port=0", ...browserSwitches],
    paneSwitches,
  });
  const hasQuit = new Promise<unknown>((resolve) => {
    vi.spyOn(process, "exit").mockImplementation(resolve as typeof process.exit);
  });
  onTestFinished(async () => {
    shell.app.quit();
    await hasQuit;
  });
  return { ...shell, hasQuit };
}

/** Opens a page in a window of the shell, and gives the means to press keys and buttons in it. */
export async function openPage(shell: Shell, html: string, folder = temporaryFolder()) {
  const file = join(folder, "page.html");
  writeFileSync(file, html);
  const address = pathToFileURL(file).href;
  const window = shell.windows.create(WINDOW);
  await window.load(address);
  return { window, address, page: await pageOf(shell) };
}

export async function pageOf(shell: Shell): Promise<Page> {
  const portFile = join(shell.app.folders.userData, "window", "DevToolsActivePort");
  const port = readFileSync(portFile, "utf8").split("\n")[0];
  const browser = await chromium.connectOverCDP(`http://127.0.0.1:${port}`);
  const page = browser.contexts()[0]?.pages()[0];
  if (!page) throw new Error("The browser has no page.");
  return page;
}
