import { spawn } from "node:child_process";
import { once } from "node:events";
import { readFileSync, rmSync } from "node:fs";
import { join } from "node:path";
import { chromium, type Page } from "playwright-core";
import { onTestFinished, vi } from "vitest";
import { korvelWithPort } from "./build-with-port";
import "./own-display";
import { temporaryFolder } from "./temporary-folder";

type Options = { home?: string; env?: NodeJS.ProcessEnv };

/** The built application with a home of its own, as a person would start it. */
export function startKorvel({ home = temporaryFolder(), env = {} }: Options = {}) {
  const userData = join(home, ".config", "Korvel");
  // A killed browser leaves its address behind.
  rmSync(portFile(userData), { force: true });
  const korvel = spawn(process.execPath, [korvelWithPort], {
    env: { ...process.env, HOME: home, XDG_CONFIG_HOME: "", LANGUAGE: "en", ...env },
    stdio: ["ignore", "inherit", "pipe"],
  });
  let log = "";
  korvel.stderr.on("data", (chunk) => {
    log += chunk;
  });
  const ended = once(korvel, "exit");
  onTestFinished(async () => {
    korvel.kill();
    await ended;
  });

  async function window(): Promise<Page> {
    const address = await vi.waitFor(() => debuggingAddress(userData), { timeout: 20_000 });
    const browser = await chromium.connectOverCDP(address);
    return vi.waitFor(() => {
      const page = browser.contexts()[0]?.pages()[0];
      if (!page) throw new Error("The window has no page yet.");
      return page;
    });
  }

  return { process: korvel, userData, ended, window, log: () => log };
}

function debuggingAddress(userData: string): string {
  const [port, path] = readFileSync(portFile(userData), "utf8").split("\n");
  if (!path) throw new Error("The browser has not yet written its whole address.");
  return `ws://127.0.0.1:${port}${path}`;
}

function portFile(userData: string): string {
  return join(userData, "window", "DevToolsActivePort");
}

/** Every process below this one, by its id. */
export function descendantsOf({ pid }: { pid?: number }): number[] {
  const children = readFileSync(`/proc/${pid}/task/${pid}/children`, "utf8").trim();
  const direct = children === "" ? [] : children.split(" ").map(Number);
  return direct.flatMap((child) => [child, ...descendantsOf({ pid: child })]);
}

/** A process that nobody has taken note of yet still has an entry, marked "Z". */
export function isAlive(pid: number): boolean {
  try {
    return !/\) Z /.test(readFileSync(`/proc/${pid}/stat`, "utf8"));
  } catch {
    return false;
  }
}
