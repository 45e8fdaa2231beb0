import { rmSync } from "node:fs";
import { join } from "node:path";
import { startBrowserProcess } from "../browser-process";
import { unlockProfile } from "../browser-profile";
import type { WebViewSettings } from "../shell";
import { createPanePages, type PanePage } from "./pane-pages";

type Needs = {
  program: () => string;
  /** The folder of what is kept on disk. */
  profile: string;
  switches: string[];
  environment: NodeJS.ProcessEnv;
  /** As whom the browser behind the windows introduces itself to web sites. */
  userAgent: () => Promise<string | null>;
  keepFile: (file: string, suggestedName: string) => Promise<void>;
};

/** Every page would start a process for the lists of an address bar that nobody sees. */
export const ADDRESS_BAR_LISTS = "WebUIOmniboxPopup,WebUIOmniboxAimPopup";

export type PaneBrowser = ReturnType<typeof createPaneBrowser>;

/** The browser of the pane's pages. Nobody sees it; it starts with the first page that is opened. */
export function createPaneBrowser(needs: Needs) {
  const { program, profile, switches, environment, userAgent, keepFile } = needs;
  let running: ReturnType<typeof start> | null = null;
  let isOver = false;

  async function openPage(settings: WebViewSettings): Promise<PanePage> {
    if (isOver) throw new Error("The application is ending.");
    if (!running) {
      running = start();
      running.catch(forget);
    }
    return (await running).pages.openPage(settings);
  }

  async function start() {
    const knownAs = await userAgent();
    unlockProfile(profile);
    // With these the browser would also open the pages of the last time again.
    rmSync(join(profile, "Default", "Sessions"), { recursive: true, force: true });
    const scratch = join(profile, "made-by-pages");
    rmSync(scratch, { recursive: true, force: true });
    const started = startBrowserProcess({
      program: program(),
      environment,
      switches: [
        `--user-data-dir=${profile}`,
        ...switches,
        "--headless",
        "--no-startup-window",
        // Many sites keep a sign-in only until the browser ends, and this one ends with Korvel.
        "--restore-last-session",
        // A page that was left is gone. It would go on asking and printing out of sight.
        `--disable-features=BackForwardCache,${ADDRESS_BAR_LISTS}`,
        ...(knownAs ? [`--user-agent=${knownAs}`] : []),
      ],
    });
    started.hasEnded.then(forget);
    return { end: started.end, pages: createPanePages({ ...started, scratch, keepFile }) };
  }

  function forget(): void {
    running = null;
  }

  async function end(): Promise<void> {
    isOver = true;
    await (await running)?.end();
  }

  return { openPage, end };
}
