import { access, mkdir, rename } from "node:fs/promises";
import { basename, join } from "node:path";
import { pathToFileURL } from "node:url";
import { type Browser, type BrowserContextOptions, chromium, type Page } from "playwright-core";
import { afterAll, beforeAll, expect, onTestFinished } from "vitest";
import { browserSwitches } from "../../src/shell/browser-switches";
import { findBrowser } from "../../src/shell/find-browser";
import { ADDRESS_BAR_LISTS } from "../../src/shell/web-views/pane-browser";
import { PATIENCE_MS, until } from "../until";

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

type Options = BrowserContextOptions & {
  core?: FakeCore;
  /** For a test that moves the clock, which holds for every page of a context. */
  hasOwnClock?: boolean;
};

/** Each saves the start of one more process. The pages are drawn alike. */
const FEWER_PROCESSES = [
  "--process-per-site",
  "--enable-features=NetworkServiceInProcess2",
  "--disable-crashpad-for-testing",
];

/** For all test files of a worker, and with it until its end. */
let shared: Promise<Browser> | undefined;

function launch(): Promise<Browser> {
  return chromium.launch({
    executablePath: findBrowser() ?? "chromium",
    args: browserSwitches({
      platform: process.platform,
      isRoot: process.getuid?.() === 0,
      more: [`--disable-features=${ADDRESS_BAR_LISTS}`, ...FEWER_PROCESSES],
    }),
  });
}

/** Opens a bundled module of the window in real Chromium, with a bridge whose other end is the test. */
export function windowPage(entry: string) {
  let browser: Browser;
  let folder: string;
  /** While it is open, the pages beside it share its process, and what that has compiled. */
  let first: Page;

  beforeAll(async () => {
    shared ??= launch();
    [browser, folder] = await Promise.all([shared, bundled(entry)]);
    first = await (await newContext()).newPage();
    await first.goto(pathToFileURL(join(folder, "page.css")).href);
  });
  afterAll(() => first?.context().close());

  async function newContext(options: BrowserContextOptions = {}) {
    const context = await browser.newContext({
      viewport: { width: 1440, height: 900 },
      reducedMotion: "reduce",
      ...options,
    });
    context.setDefaultTimeout(PATIENCE_MS);
    return context;
  }

  return async function open({ core = {}, hasOwnClock = false, ...options }: Options = {}) {
    const isAlone = hasOwnClock || Object.keys(options).length > 0;
    const context = isAlone ? await newContext(options) : first.context();
    // An earlier test's page may have stored something.
    if (!isAlone) await first.evaluate(() => localStorage.clear());
    const page = await context.newPage();
    const failures: string[] = [];
    page.on("pageerror", ({ message }) => {
      failures.push(message);
      // Whoever still waits for something in the page need not go on.
      page.close();
    });
    onTestFinished(async () => {
      await (isAlone ? context : page).close();
      expect(failures).toEqual([]);
    });

    await page.exposeFunction("askCore", async (channel: string, input: never) => {
      const answer = core[channel];
      if (!answer) throw new Error(`Unknown channel: ${channel}`);
      return answer(input);
    });
    await page.addInitScript(putBridge);
    await page.goto(pathToFileURL(join(folder, "index.html")).href);
    if (hasOwnClock) await page.clock.install();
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

/** For all test files of a run: the first that opens a page bundles it, and the others wait. */
async function bundled(entry: string): Promise<string> {
  const place = join(process.env.KORVEL_TEST_PAGES ?? "", basename(entry));
  const whole = join(place, "whole");
  const isFirst = await mkdir(place).then(
    () => true,
    () => false,
  );
  if (isFirst) {
    const { bundle } = await import("./bundle");
    const begun = join(place, "begun");
    await bundle(entry, begun);
    await rename(begun, whole);
  }
  await until(() => access(whole));
  return whole;
}
