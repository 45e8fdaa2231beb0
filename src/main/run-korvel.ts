import { join } from "node:path";
import { setTimeout as pause } from "node:timers/promises";
import { pathToFileURL } from "node:url";
import type { Shell } from "../shell/shell";
import { migrateRailwayVaultKey } from "./credentials/migrate-railway-key";
import { describeError } from "./describe-error";
import { installDoor } from "./ipc/door";
import { createOwnContentTest } from "./ipc/own-content";
import { registerAllHandlers } from "./ipc/register-all-handlers";
import { createRegistry } from "./ipc/registry";
import { offerMoveToApplications } from "./move-to-applications";
import { cleanupOnQuitIfFirst, createQuitCleanup } from "./quit-cleanup";
import { createServices } from "./services";
import { claimSingleInstance } from "./single-instance";
import { createMainWindow } from "./window/main-window";
import { createNavigationGuard } from "./window/navigation-guard";

/** The desktop may first ask the owner for the password that opens the vault. */
const MOST_MOVING_KEY_MS = 1000;

type Needs = {
  shell: Shell;
  platform: string;
  /** Where the window's page is served while it is being developed. */
  developmentServer: string | undefined;
};

export async function runKorvel({ shell, platform, developmentServer }: Needs): Promise<void> {
  const { app, windows, system } = shell;
  const pageFile = join(app.folders.resources, "window", "index.html");
  const pageAddress = pathToFileURL(pageFile).href;
  const isOwnContent = createOwnContentTest({ pageAddress, developmentServer });

  const services = createServices(shell, platform);
  const registry = createRegistry();
  installDoor({ windows, registry, isOwnContent });
  app.onContentCreated(createNavigationGuard({ isOwnContent, openAddress: system.openAddress }));

  const createWindow = createMainWindow({
    shell,
    platform,
    pageAddress: developmentServer || pageAddress,
    attach: [
      services.ptyStream.attachPtyStream,
      services.projectChanges.attachProjectWatcher,
      services.assistantRequests.attachAssistantRequests,
      services.browserPane.attachBrowserPane,
    ],
  });

  const isFirst = await claimSingleInstance(app, platform, () => windows.all()[0] ?? null);
  app.onAllWindowsClosed(() => {
    if (platform !== "darwin") app.quit();
  });
  const { disposeAll } = services.ptyManager;
  const cleanup = createQuitCleanup({ quit: app.quit, stop: disposeAll, finish: disposeAll });
  cleanupOnQuitIfFirst(app, isFirst, cleanup);
  if (!isFirst) return;

  await app.whenReady();
  services.language.startLanguage();
  await offerMoveToApplications(shell, platform);
  registerAllHandlers(registry, { shell, platform, services });
  // The window opens also when a vault cannot be read: it holds the way out.
  const keyIsMoved = migrateRailwayVaultKey(services.vault, services.projectStore).catch(
    (error) => {
      console.error("[korvel] could not move the old Railway key", describeError(error));
    },
  );
  await Promise.race([keyIsMoved, pause(MOST_MOVING_KEY_MS)]);
  createWindow();
  app.onActivate(() => {
    if (windows.all().length === 0) createWindow();
  });
}
