import { createListeners } from "../../shared/listeners";
import { requestInstanceLock } from "./instance-lock";
import type { ShellApp } from "./shell";
import { startAnother } from "./start-another";
import { systemLanguages } from "./system-languages";
import type { Windows } from "./windows";

export type ApplicationNeeds = Pick<ShellApp, "isPackaged" | "version" | "folders"> & {
  environment: NodeJS.ProcessEnv;
  platform: NodeJS.Platform;
};

type Needs = ApplicationNeeds & {
  endBrowsers: () => Promise<unknown>;
  windows: Windows;
  /** A sentence for the owner, or null when windows can be shown. */
  whatIsMissing: () => string | null;
};

/** The application's own life: one instance, ready, and one way to quit. */
export function createApplication(needs: Needs): ShellApp {
  const { endBrowsers, windows, environment, platform, folders, isPackaged, version } = needs;
  const secondInstance = createListeners();
  const beforeQuit = createListeners<[{ hold: () => void }]>();
  const activate = createListeners();
  let isQuitting = false;
  let isEnding = false;
  let startsAgain = false;
  let lock: Promise<boolean> | null = null;

  /** One answer for the whole life of the process; another instance is told once. */
  function requestSingleInstanceLock(): Promise<boolean> {
    lock ??= requestInstanceLock({
      userData: folders.userData,
      platform,
      hearSecondInstance() {
        secondInstance.tell();
        // There Korvel goes on when its window is closed, and this is how its owner comes back.
        if (platform === "darwin") activate.tell();
      },
      isQuitting: () => isQuitting,
    });
    return lock;
  }

  function quit(): void {
    if (isEnding) return;
    isQuitting = true;
    let isHeld = false;
    beforeQuit.tell({
      hold: () => {
        isHeld = true;
      },
    });
    if (isHeld) return;
    isEnding = true;
    // Timers and watchers of the application may still run; with its windows gone they serve nobody.
    endBrowsers().finally(() => {
      if (startsAgain) startAnother();
      // Without a code of its own, quitting while the application still loads would pass for a failure.
      process.exit(process.exitCode ?? 0);
    });
  }

  function restart(): void {
    startsAgain = true;
    quit();
  }

  windows.onQuitAsked(quit);
  windows.onActivated(activate.tell);
  windows.onNotOpened((reason) => {
    // Whoever quits at once misses no window.
    if (isEnding) return;
    console.error(`Korvel could not open its window. The browser says:\n${reason}`);
    process.exitCode = 1;
  });

  return {
    isPackaged,
    version,
    folders,
    // The browser gives its windows an id of their own.
    setUserModelId() {},
    requestSingleInstanceLock,
    async whenReady() {
      const missing = needs.whatIsMissing();
      if (missing) throw new Error(missing);
      for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"] as const) process.on(signal, quit);
    },
    quit,
    restart,
    systemLanguages: () => systemLanguages(environment, platform),
    isInApplicationsFolder: () => false,
    async moveToApplicationsFolder() {
      throw new Error("This Korvel cannot move itself.");
    },
    onSecondInstance: secondInstance.add,
    onBeforeQuit: beforeQuit.add,
    onAllWindowsClosed: windows.onAllClosed,
    onActivate: activate.add,
    onContentCreated: windows.onContentCreated,
  };
}
