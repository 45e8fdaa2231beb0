import { readFileSync } from "node:fs";
import { homedir } from "node:os";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { version } from "../../package.json";
import type { ShellNeeds } from "../shell/create-shell";
import { BUILD_SETTINGS, type BuildSettings } from "./build-settings";
import { canSaveIn } from "./can-save-in";
import { absolutePlaces, pathKey, searchPathOf } from "./system/program-path";
import { startUpdate } from "./updates/start-update";
import { userDataFolder } from "./user-data-folder";
import { WINDOW_SIZE } from "./window/window-size";

/** What the tests' entry sets. */
type Options = { browserSwitches?: string[]; buildSettings?: BuildSettings };

/** Starts Korvel from its built files. */
export async function startKorvel({
  browserSwitches = [],
  buildSettings = BUILD_SETTINGS,
}: Options = {}): Promise<void> {
  const { env: environment, platform } = process;
  const home = homedir();
  const userData = userDataFolder({ environment, platform, home });
  const update = buildSettings.isPackaged && startUpdate(userData, version);
  if (update) return update;

  // For all that Korvel starts, most of it in an owner's project.
  const places = absolutePlaces(searchPathOf(environment), platform);
  // An empty one would lead to the project's own programs too.
  if (places) environment[pathKey(environment)] = places;
  else delete environment[pathKey(environment)];
  const resources = join(import.meta.dirname, "..");
  const developmentServer = environment.KORVEL_DEVELOPMENT_SERVER;

  const needs: ShellNeeds = {
    environment,
    platform,
    isPackaged: buildSettings.isPackaged,
    version,
    folders: { userData, home, resources },
    bridgeScript: readFileSync(join(resources, "bridge", "bridge.js"), "utf8"),
    browserSwitches,
  };
  // An update has taken over before this is read.
  const { createShell } = await import("../shell/create-shell");
  const shell = createShell(needs);
  const page = pathToFileURL(join(resources, "window", "index.html")).href;
  if (!canSaveIn(userData)) {
    // A running Korvel has come forward then, which needs no room on a disk.
    const isFirst = await shell.app.requestSingleInstanceLock().catch(() => true);
    if (!isFirst) return shell.app.quit();
    const { tellCannotSave } = await import("./tell-cannot-save");
    return tellCannotSave(needs, page);
  }

  const missing = shell.whatIsMissing();
  if (missing) {
    console.error(missing);
    process.exitCode = 1;
    return;
  }

  // The browser starts while the core is still being read.
  await shell.openWindowAhead(developmentServer || page, WINDOW_SIZE);
  const { runKorvel } = await import("./run-korvel");
  await runKorvel({ shell, platform, buildSettings, developmentServer });
}
