import { type ChildProcess, spawn } from "node:child_process";
import { once } from "node:events";
import { Socket } from "node:net";
import { setTimeout as pause } from "node:timers/promises";
import { createPipeClient } from "./pipe-client";

/** The browser is asked to end, and ended when it has not done so by then. */
const MOST_ENDING_MS = 3000;
/** What the browser started ends by itself a moment after it. */
const MOST_CHILDREN_MS = 500;
/** The end of what the browser has printed tells why it did not start. */
const KEPT_CHARACTERS = 2000;

type Needs = { program: string; switches: string[]; environment: NodeJS.ProcessEnv };

export type BrowserProcess = ReturnType<typeof startBrowserProcess>;

/** Starts a browser that answers through its pipes. */
export function startBrowserProcess({ program, switches, environment }: Needs) {
  const child = spawn(program, ["--remote-debugging-pipe", ...switches], {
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
  /** Gives what the browser has printed last, or why it did not start. */
  const hasEnded = wholeEnd(child).then(
    () => printed.trim(),
    (error: Error) => error.message,
  );

  /** Resolves when the browser and everything that it started have ended. */
  async function end(): Promise<void> {
    client.browser.tell("Browser.close");
    const timer = setTimeout(() => endGroup(child), MOST_ENDING_MS);
    await hasEnded;
    clearTimeout(timer);
  }

  return { ...client, hasEnded, end };
}

async function wholeEnd(child: ChildProcess): Promise<void> {
  const closed = new Promise((resolve) => child.once("close", resolve));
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
