import { type ChildProcess, spawn } from "node:child_process";
import { once } from "node:events";
import { Socket } from "node:net";
import { setTimeout as pause } from "node:timers/promises";
import type { Protocol } from "devtools-protocol";
import { createListeners } from "../../shared/listeners";
import { prepareProfile, type Size } from "./browser-profile";
import { createPipeClient, type PipeClient, type Session } from "./pipe-client";

/** The browser is asked to end, and ended when it has not done so by then. */
const MOST_ENDING_MS = 3000;
/** What the browser started ends by itself a moment after it. */
const MOST_CHILDREN_MS = 500;
/** The end of what the browser has printed tells why it did not start. */
const KEPT_CHARACTERS = 2000;

export type BrowserPage = {
  target: Protocol.Target.TargetInfo;
  session: Session;
  onGone: (hear: () => void) => void;
};

type Running = { child: ChildProcess; client: PipeClient; hasEnded: Promise<void> };

type Needs = {
  program: () => string;
  /** The browser's own folder. */
  profile: string;
  switches: string[];
  environment: NodeJS.ProcessEnv;
};

export type Browser = ReturnType<typeof createBrowser>;

/** The browser behind Korvel's windows. It starts with the first window and ends with the last. */
export function createBrowser({ program, profile, switches, environment }: Needs) {
  const pages = createListeners<[BrowserPage]>();
  const endings = createListeners<[printed: string]>();
  let running: Running | null = null;

  /** Opens an address in a window without tabs; `onPage` then tells of its page. */
  function openWindow(address: string, { width, height }: Size): void {
    const place = running ? null : prepareProfile(profile, { width, height });
    const windowSwitches = [
      `--user-data-dir=${profile}`,
      ...switches,
      `--window-size=${width},${height}`,
      ...(place ? [`--window-position=${place}`] : []),
      `--app=${address}`,
    ];
    if (running) handOver(windowSwitches);
    else start(windowSwitches);
  }

  /** A second process gives its window to the running browser and ends. */
  function handOver(windowSwitches: string[]): void {
    spawn(program(), windowSwitches, { env: environment, stdio: "ignore" }).on("error", () => {});
  }

  function start(windowSwitches: string[]): void {
    const child = spawn(program(), windowSwitches, {
      env: environment,
      stdio: ["ignore", "ignore", "pipe", "pipe", "pipe"],
      // Ctrl+C in the terminal that started Korvel must leave its window to Korvel's own way to quit.
      detached: true,
    });
    const [, , errors, output, input] = child.stdio;
    if (!(errors instanceof Socket && output instanceof Socket && input instanceof Socket)) {
      throw new Error("The browser was started without its pipes.");
    }
    let printed = "";
    errors.setEncoding("utf8").on("data", (text: string) => {
      printed = (printed + text).slice(-KEPT_CHARACTERS);
    });

    const client = createPipeClient({ input, output });
    const hasEnded = wholeEnd(child).catch((error: Error) => {
      printed = error.message;
    });
    running = { child, client, hasEnded };
    listenForPages(client);
    hasEnded.then(() => {
      running = null;
      endings.tell(printed.trim());
    });
  }

  function listenForPages({ browser, session, endSession }: PipeClient): void {
    const gone = new Map<string, () => void>();
    browser.on("Target.attachedToTarget", ({ sessionId, targetInfo }) => {
      const { add, tell } = createListeners();
      gone.set(sessionId, tell);
      pages.tell({ target: targetInfo, session: session(sessionId), onGone: add });
    });
    browser.on("Target.detachedFromTarget", ({ sessionId }) => {
      endSession(sessionId);
      gone.get(sessionId)?.();
      gone.delete(sessionId);
    });
    browser.tell("Browser.setDownloadBehavior", { behavior: "deny" });
    browser.tell("Target.setAutoAttach", {
      autoAttach: true,
      waitForDebuggerOnStart: true,
      flatten: true,
      filter: [{ type: "page" }, { exclude: true }],
    });
  }

  /** Resolves when the browser and everything that it started have ended. */
  async function end(): Promise<void> {
    if (!running) return;
    const { child, client, hasEnded } = running;
    client.browser.tell("Browser.close");
    const timer = setTimeout(() => endGroup(child), MOST_ENDING_MS);
    await hasEnded;
    clearTimeout(timer);
  }

  return { openWindow, end, onPage: pages.add, onEnd: endings.add };
}

async function wholeEnd(child: ChildProcess): Promise<void> {
  const closed = once(child, "close");
  await once(child, "exit");
  await Promise.race([closed, pause(MOST_CHILDREN_MS, null, { ref: false })]);
  endGroup(child);
}

function endGroup(child: ChildProcess): void {
  if (process.platform === "win32" || child.pid === undefined) {
    child.kill("SIGKILL");
    return;
  }
  try {
    process.kill(-child.pid, "SIGKILL");
  } catch {
    // Nobody is left in the group.
  }
}
