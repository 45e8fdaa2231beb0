import { readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { chromium, type Page } from "playwright-core";
import { build } from "vite";
import { afterAll, beforeAll, onTestFinished, vi } from "vitest";
import { hasDisplay, startVirtualDisplay } from "../scripts/virtual-display.mjs";
import { createShell } from "../src/shell/create-shell";
import type { Shell } from "../src/shell/shell";
import { temporaryFolder } from "./temporary-folder";

const WINDOW = {
  width: 1000,
  height: 700,
  minimum: { width: 840, height: 600 },
  title: "Korvel",
  chrome: {},
};

/** Gives a test file a real display, and the bridge as it is built for the product. */
export function desktop() {
  let bridgeScript: string;
  let endDisplay = () => {};

  beforeAll(async () => {
    bridgeScript = await buildBridge();
    if (!hasDisplay) endDisplay = await startVirtualDisplay();
  });
  afterAll(() => endDisplay());

  /** A shell of the test's own, which quits with the test. Its browser opens a port for the test. */
  return function startShell({ browserSwitches = [] }: { browserSwitches?: string[] } = {}) {
    const userData = temporaryFolder();
    const hasQuit = new Promise((resolve) => {
      vi.spyOn(process, "exit").mockImplementation(resolve as typeof process.exit);
    });
    const shell = createShell({
      environment: process.env,
      platform: process.platform,
      version: "1.0.0",
      isPackaged: true,
      folders: { userData, home: userData, resources: userData },
      bridgeScript,
      browserSwitches: ["--remote-debugging-port=0", ...browserSwitches],
    });
    onTestFinished(async () => {
      shell.app.quit();
      await hasQuit;
    });
    return shell;
  };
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

async function pageOf(shell: Shell): Promise<Page> {
  const portFile = join(shell.app.folders.userData, "window", "DevToolsActivePort");
  const port = readFileSync(portFile, "utf8").split("\n")[0];
  const browser = await chromium.connectOverCDP(`http://127.0.0.1:${port}`);
  const page = browser.contexts()[0]?.pages()[0];
  if (!page) throw new Error("The browser has no page.");
  return page;
}

async function buildBridge(): Promise<string> {
  const built = await build({
    configFile: false,
    logLevel: "error",
    build: {
      write: false,
      rolldownOptions: {
        input: join(import.meta.dirname, "../src/bridge/bridge.ts"),
        output: { format: "iife" },
      },
    },
  });
  const [script] = "output" in built ? built.output : [];
  if (script?.type !== "chunk") throw new Error("The bridge was not built.");
  return script.code;
}
