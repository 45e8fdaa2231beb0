import { writeFile } from "node:fs/promises";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import react from "@vitejs/plugin-react";
import { type Browser, type BrowserContextOptions, chromium, type Page } from "playwright-core";
import { build } from "vite";
import { afterAll, beforeAll, expect, onTestFinished, vi } from "vitest";
import { browserSwitches } from "../../src/shell/browser-switches";
import { findBrowser } from "../../src/shell/find-browser";
import { ADDRESS_BAR_LISTS } from "../../src/shell/web-views/pane-browser";
import { sharedFolder } from "../temporary-folder";
import { PATIENCE_MS } from "../until";

/** What the core answers, by channel. A channel without an answer is unknown to it. */
export type FakeCore = { [channel: string]: (input: never) => unknown };

/** The same answers, with what they were asked on a channel so far. */
export function noteQuestions(answers: FakeCore) {
  const questions: [channel: string, input: unknown][] = [];
  const core: FakeCore = Object.fromEntries(
    Object.entries(answers).map(([channel, answer]) => [
      channel,
      (input: never) => {
        questions.push([channel, input]);
        return answer(input);
      },
    ]),
  );
  const asked = (channel: string) =>
    questions.flatMap(([name, input]) => (name === channel ? [input] : []));
  return { core, asked };
}

type Options = BrowserContextOptions & { core?: FakeCore };

/**
 * Bundles a module of the window once for a test file, and opens it in real Chromium with a bridge
 * whose other end is the test.
 */
export function windowPage(entry: string) {
  const folder = sharedFolder();
  let browser: Browser;

  beforeAll(async () => {
    [browser] = await Promise.all([
      chromium.launch({
        executablePath: findBrowser() ?? "chromium",
        args: browserSwitches({
          platform: process.platform,
          isRoot: process.getuid?.() === 0,
          more: [`--disable-features=${ADDRESS_BAR_LISTS}`],
        }),
      }),
      bundle(entry, folder),
    ]);
  });
  afterAll(() => browser?.close());

  return async function open({ core = {}, ...options }: Options = {}) {
    const context = await browser.newContext({
      viewport: { width: 1440, height: 900 },
      reducedMotion: "reduce",
      ...options,
    });
    context.setDefaultTimeout(PATIENCE_MS);
    const page = await context.newPage();
    const failures: string[] = [];
    page.on("pageerror", ({ message }) => {
      failures.push(message);
      // Whoever still waits for something in the page need not go on.
      page.close();
    });
    onTestFinished(async () => {
      await context.close();
      expect(failures).toEqual([]);
    });

    await page.exposeFunction("askCore", async (channel: string, input: never) => {
      const answer = core[channel];
      if (!answer) throw new Error(`Unknown channel: ${channel}`);
      return answer(input);
    });
    await page.addInitScript(putBridge);
    await page.goto(pathToFileURL(join(folder, "index.html")).href);
    return page;
  };
}

/** Sends an event to the page, as the core does. */
export function push(page: Page, event: string, payload: unknown): Promise<void> {
  return page.evaluate(([name, value]) => globalThis.pushed(name, value), [
    event,
    payload,
  ] as const);
}

/** Past the next frame, when what has arrived is drawn. */
export function nextFrame(page: Page): Promise<void> {
  return page.evaluate(
    () => new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn))),
  );
}

declare global {
  var askCore: (channel: string, input: unknown) => Promise<unknown>;
  var pushed: (event: string, payload: unknown) => void;
}

/** Runs in the page. */
function putBridge() {
  const listeners = new Map<string, Set<(payload: unknown) => void>>();
  globalThis.pushed = (event, payload) => {
    for (const hear of listeners.get(event) ?? []) hear(payload);
  };
  globalThis.korvel = {
    invoke: (channel, input) => globalThis.askCore(channel, input),
    on(event, hear) {
      const heard = listeners.get(event) ?? new Set();
      listeners.set(event, heard.add(hear));
      return () => heard.delete(hear);
    },
    zoomFactor: () => 1,
  };
}

async function bundle(entry: string, folder: string) {
  // As the product is built: React is slower in development.
  vi.stubEnv("NODE_ENV", "production");
  await build({
    configFile: false,
    root: join(import.meta.dirname, "../.."),
    base: "./",
    logLevel: "error",
    plugins: [react()],
    build: {
      outDir: folder,
      emptyOutDir: true,
      minify: false,
      cssCodeSplit: false,
      rolldownOptions: {
        input: entry,
        output: {
          format: "iife",
          entryFileNames: "page.js",
          assetFileNames: (asset) =>
            asset.names.some((name) => name.endsWith(".css"))
              ? "page.css"
              : "assets/[name][extname]",
        },
      },
    },
  });
  await writeFile(
    join(folder, "index.html"),
    `<!doctype html><meta charset="utf-8"><link rel="stylesheet" href="page.css">
<div id="root"></div><script src="page.js"></script>`,
  );
}
