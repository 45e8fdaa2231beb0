/*
 * Starts the built application as a process of its own and gives the test its window as a page to
 * drive. The process is stopped when the test ends, and its stderr is kept to explain an early
 * end.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { join } from "node:path";
import { onTestFinished } from "vitest";
import { firstPage, forgetFirstPage } from "./first-page";
import { korvelWithPort } from "./korvel-with-port";
import "./own-display";
import { temporaryFolder } from "./temporary-folder";

type Options = { home?: string; env?: NodeJS.ProcessEnv };

/** The built application with a home of its own, as a person would start it. */
export function startKorvel({ home = temporaryFolder(), env = {} }: Options = {}) {
  const userData = join(home, ".config", "Korvel");
  const profile = join(userData, "window");
  // Done before the start, so that a second run in the same home isn't mistaken for the first.
  forgetFirstPage(profile);
  const korvel = spawn(process.execPath, [korvelWithPort], {
    env: { ...process.env, HOME: home, XDG_CONFIG_HOME: "", LANGUAGE: "en", ...env },
    stdio: ["ignore", "inherit", "pipe"],
  });
  let log = "";
  korvel.stderr.on("data", (chunk) => {
    log += chunk;
  });
  // Listened for from the start, so awaiting it also works long after the process has gone.
  const ended = once(korvel, "exit");
  onTestFinished(async () => {
    korvel.kill();
    await ended;
  });

  // Never resolves, only throws: a crash ends the wait for the window at once, with the log.
  const endedEarly = async () => {
    await ended;
    throw new Error(`Korvel has ended: ${log}`);
  };
  /** A page that was there before its bridge is loaded once more. */
  const pageWithBridge = async () => {
    const page = await firstPage(profile);
    await page.waitForFunction(() => "korvel" in globalThis);
    return page;
  };
  const window = () => Promise.race([pageWithBridge(), endedEarly()]);

  return { process: korvel, userData, ended, window, log: () => log };
}
