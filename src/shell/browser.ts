import { spawn } from "node:child_process";
import type { Protocol } from "devtools-protocol";
import { createListeners } from "../../shared/listeners";
import type { Appearance } from "../../shared/window-chrome";
import { type BrowserProcess, startBrowserProcess } from "./browser-process";
import { firstColor, keepAppearance, prepareProfile, type Size } from "./browser-profile";
import type { Session } from "./pipe-client";

export type BrowserPage = {
  target: Protocol.Target.TargetInfo;
  session: Session;
  onGone: (hear: () => void) => void;
};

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
  let running: BrowserProcess | null = null;

  /** Opens an address in a window without tabs; `onPage` then tells of its page. */
  function openWindow(address: string, { width, height }: Size): void {
    const place = running ? null : prepareProfile(profile, { width, height });
    const windowSwitches = [
      `--user-data-dir=${profile}`,
      ...switches,
      // The browser would keep a process ready for a second page, which a window never opens.
      "--disable-features=SpareRendererForSitePerProcess",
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
    const started = startBrowserProcess({
      program: program(),
      switches: windowSwitches,
      environment: { ...firstColor(profile), ...environment },
    });
    running = started;
    listenForPages(started);
    started.hasEnded.then((printed) => {
      running = null;
      endings.tell(printed);
    });
  }

  function listenForPages({ browser, session }: BrowserProcess): void {
    const gone = new Map<string, () => void>();
    browser.on("Target.attachedToTarget", ({ sessionId, targetInfo }) => {
      const { add, tell } = createListeners();
      gone.set(sessionId, tell);
      pages.tell({ target: targetInfo, session: session(sessionId), onGone: add });
    });
    browser.on("Target.detachedFromTarget", ({ sessionId }) => {
      gone.get(sessionId)?.();
      gone.delete(sessionId);
    });
    // Only what the page itself has written for the owner goes to where downloads go.
    browser.on("Browser.downloadWillBegin", ({ guid, url }) => {
      if (!url.startsWith("blob:")) browser.tell("Browser.cancelDownload", { guid });
    });
    browser.tell("Browser.setDownloadBehavior", { behavior: "default", eventsEnabled: true });
    browser.tell("Target.setAutoAttach", {
      autoAttach: true,
      waitForDebuggerOnStart: true,
      flatten: true,
      filter: [{ type: "page" }, { exclude: true }],
    });
  }

  /** As whom the browser introduces itself to web sites, while it runs. */
  async function userAgent(): Promise<string | null> {
    const version = await running?.browser.ask("Browser.getVersion");
    return version?.userAgent ?? null;
  }

  return {
    openWindow,
    userAgent,
    keepAppearance: (appearance: Appearance) => keepAppearance(profile, appearance),
    end: async () => running?.end(),
    onPage: pages.add,
    onEnd: endings.add,
  };
}
