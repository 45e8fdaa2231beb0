import { join } from "node:path";
import { type ApplicationNeeds, createApplication } from "./application";
import { createBrowser } from "./browser";
import type { Size } from "./browser-profile";
import { browserSwitches, switchesFor } from "./browser-switches";
import { createDialogs } from "./dialogs";
import { findBrowser } from "./find-browser";
import { createMenu } from "./menu";
import { type Command, createOpenAddress, handOver } from "./open-address";
import { createOwnBrowser } from "./own-browser";
import { createSafeStorage } from "./safe-storage";
import type { Shell } from "./shell";
import { keepFile } from "./web-views/kept-files";
import { createPaneBrowser } from "./web-views/pane-browser";
import { createWebView } from "./web-views/web-view";
import { createWindows } from "./windows";

export type ShellNeeds = ApplicationNeeds & {
  /** The built script that runs in the window's page before the page's own code. */
  bridgeScript: string;
  /** What a test adds, such as a debugging port. The product opens none. */
  browserSwitches?: string[];
  /** The same for the browser of the web views. */
  paneSwitches?: string[];
};

type StartingShell = Shell & {
  /** A sentence for the owner, or null when windows can be shown. */
  whatIsMissing: () => string | null;
  /**
   * Opens the page of the first window while the application itself still loads, unless another
   * instance is running. `create` and `load` then take it over.
   */
  openWindowAhead(address: string, size: Size): Promise<void>;
};

/** Korvel's desktop, drawn by an installed browser. Nothing is written or started until it is asked. */
export function createShell(needs: ShellNeeds): StartingShell {
  const { environment, platform, folders, bridgeScript } = needs;

  function whatIsMissing(): string | null {
    if (!findBrowser(environment, platform)) {
      return "Korvel shows its window with Chromium, Google Chrome or Microsoft Edge, and found none of them. Install one and start Korvel again.";
    }
    const hasDisplay = platform !== "linux" || environment.DISPLAY || environment.WAYLAND_DISPLAY;
    return hasDisplay ? null : "Korvel needs a display for its window, and this session has none.";
  }

  const isRoot = process.getuid?.() === 0;
  const switches = (more: string[] = []) => browserSwitches({ platform, isRoot, more });
  const installedBrowser = (): Command => [
    findBrowser(environment, platform) ?? "",
    ...switchesFor({ isRoot }),
  ];
  const ownBrowser = createOwnBrowser({
    platform,
    find: () => findBrowser(environment, platform),
    folder: join(folders.userData, "browser"),
  });
  const browser = createBrowser({
    program: ownBrowser.program,
    environment,
    profile: join(folders.userData, "window"),
    switches: switches(needs.browserSwitches),
  });
  const paneBrowser = createPaneBrowser({
    program: ownBrowser.program,
    environment,
    profile: join(folders.userData, "pane"),
    switches: switches(needs.paneSwitches),
    userAgent: browser.userAgent,
    keepFile: (file, name) => {
      return keepFile(file, name, { home: folders.home, environment, platform });
    },
  });
  const menu = createMenu(platform);
  const windows = createWindows({
    browser,
    bridgeScript,
    menu,
    home: folders.home,
    setup: { isMac: platform === "darwin", hasDeveloperTools: !needs.isPackaged },
    // Whoever asks the system for the owner's browser may be led to this one again.
    passOn: (address) => void handOver(installedBrowser(), address, environment).catch(() => {}),
  });
  const app = createApplication({
    ...needs,
    endBrowsers: () => Promise.all([browser.end(), paneBrowser.end()]),
    windows,
    whatIsMissing,
  });

  return {
    app,
    windows: windows.windows,
    webViews: {
      create: (window, settings) =>
        createWebView({ browser: paneBrowser, surface: windows.surfaceOver(window), settings }),
    },
    dialogs: createDialogs({
      environment,
      platform,
      home: folders.home,
      pageDialogs: windows.pageDialogs,
    }),
    system: {
      appearance: windows.appearance,
      openAddress: createOpenAddress({
        environment,
        platform,
        otherBrowser: installedBrowser,
      }),
    },
    menu: { install: menu.install },
    whatIsMissing,
    async openWindowAhead(address, size) {
      if (whatIsMissing() || !(await app.requestSingleInstanceLock())) return;
      await ownBrowser.prepare();
      windows.openAhead(address, size);
    },
    safeStorage: createSafeStorage({
      environment,
      userData: folders.userData,
      keyProgram: join(folders.resources, "core", "safe-storage-key.js"),
    }),
  };
}
