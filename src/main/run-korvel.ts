/*
 * Brings the app up around the given shell and leads its areas through their lives. The door and
 * the navigation guard share one test of what is the app's own content, and are in place before
 * any window is made. Only the first instance goes on to register channels, start the areas and
 * open a window; at quit, the areas are asked to end their work together.
 */
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import type { Shell } from "../shell/shell";
import { createAreas } from "./areas";
import type { BuildSettings } from "./build-settings";
import { installDoor } from "./ipc/door";
import { createOwnContentTest } from "./ipc/own-content";
import { createRegistry } from "./ipc/registry";
import { createQuitCleanup } from "./quit-cleanup";
import { claimSingleInstance } from "./single-instance";
import { createMainWindow } from "./window/main-window";
import { createNavigationGuard } from "./window/navigation-guard";

type Needs = {
  shell: Shell;
  platform: string;
  buildSettings: BuildSettings;
  /** Where the window's page is served while it is being developed. */
  developmentServer: string | undefined;
};

export async function runKorvel(needs: Needs): Promise<void> {
  const { shell, platform, developmentServer } = needs;
  const { app, windows, system } = shell;
  const pageFile = join(app.folders.resources, "window", "index.html");
  const pageAddress = pathToFileURL(pageFile).href;
  const isOwnContent = createOwnContentTest({ pageAddress, developmentServer });

  const areas = createAreas(needs);
  const registry = createRegistry();
  const hearReport = (report: unknown) => {
    for (const area of areas) area.windowReported?.(report);
  };
  installDoor({ windows, registry, hearReport, isOwnContent });
  app.onContentCreated(createNavigationGuard({ isOwnContent, openAddress: system.openAddress }));

  const isFirst = await claimSingleInstance(app, platform, () => windows.all()[0] ?? null);
  app.onAllWindowsClosed(() => {
    if (platform !== "darwin") app.quit();
  });
  // A second launch owns nothing that it would have to clean up.
  if (!isFirst) return;
  const quitAreas = () => Promise.all(areas.map((area) => area.quit?.()));
  app.onBeforeQuit(createQuitCleanup({ quit: app.quit, cleanUp: quitAreas }));

  await app.whenReady();
  // All channels are registered before any area starts. The starts are then awaited one by one, in
  // the order of `areas`, and the window comes last, so its page finds both done.
  for (const area of areas) area.channels?.(registry);
  for (const area of areas) await area.start?.();

  const createWindow = createMainWindow({
    shell,
    pageAddress: developmentServer || pageAddress,
    opened(window) {
      for (const area of areas) area.windowOpened?.(window);
    },
  });
  createWindow();
  app.onActivate(() => {
    // On macOS the app outlives its last window, so activating it must bring one back.
    if (windows.all().length === 0) createWindow();
  });
}
