import { join } from "node:path";
import { type ApplicationNeeds, createApplication } from "./application";
import { createBrowser } from "./browser";
import { browserSwitches } from "./browser-switches";
import { findBrowser } from "./find-browser";
import { createMenu } from "./menu";
import type { Shell } from "./shell";
import { createWindows } from "./windows";

export type ShellNeeds = ApplicationNeeds & {
  /** The built script that runs in the window's page before the page's own code. */
  bridgeScript: string;
  /** What a test adds, such as a debugging port. The product opens none. */
  browserSwitches?: string[];
};

/** Korvel's desktop, drawn by an installed browser. Nothing is written or started until it is asked. */
export function createShell(needs: ShellNeeds): Shell {
  const { environment, platform, folders, bridgeScript } = needs;

  function program(): string {
    const found = findBrowser(environment, platform);
    if (found) return found;
    throw new Error(
      "Korvel shows its window with Chromium, Google Chrome or Microsoft Edge, and found none of them. Install one and start Korvel again.",
    );
  }

  function checkReady(): void {
    program();
    if (platform !== "linux" || environment.DISPLAY || environment.WAYLAND_DISPLAY) return;
    throw new Error("Korvel needs a display for its window, and this session has none.");
  }

  const browser = createBrowser({
    program,
    environment,
    profile: join(folders.userData, "window"),
    switches: browserSwitches({
      platform,
      isRoot: process.getuid?.() === 0,
      more: needs.browserSwitches ?? [],
    }),
  });
  const menu = createMenu(platform);
  const windows = createWindows({
    browser,
    bridgeScript,
    menu,
    setup: { isMac: platform === "darwin", hasDeveloperTools: !needs.isPackaged },
  });
  const notYet = () => {
    throw new Error("This part of the desktop is not there yet.");
  };

  return {
    app: createApplication({ ...needs, browser, windows, checkReady }),
    windows: windows.windows,
    webViews: { create: notYet },
    dialogs: { chooseFolder: async () => notYet(), ask: async () => notYet() },
    system: { appearance: () => "light", openAddress: async () => notYet() },
    menu: { install: menu.install },
    safeStorage: { isAvailable: async () => false, encrypt: notYet, decrypt: notYet },
  };
}
