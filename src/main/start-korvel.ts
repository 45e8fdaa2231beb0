import { readFileSync } from "node:fs";
import { homedir } from "node:os";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { version } from "../../package.json";
import { createShell } from "../shell/create-shell";
import { userDataFolder } from "./user-data-folder";
import { WINDOW_SIZE } from "./window/window-size";

/** Starts Korvel from its built files. The tests' entry adds switches to the browser. */
export async function startKorvel(browserSwitches: string[] = []): Promise<void> {
  const { env: environment, platform } = process;
  const home = homedir();
  const resources = join(import.meta.dirname, "..");
  const developmentServer = environment.KORVEL_DEVELOPMENT_SERVER;

  const shell = createShell({
    environment,
    platform,
    isPackaged: false,
    version,
    folders: { userData: userDataFolder({ environment, platform, home }), home, resources },
    bridgeScript: readFileSync(join(resources, "bridge", "bridge.js"), "utf8"),
    browserSwitches,
  });

  // The browser starts while the core is still being read.
  const page = pathToFileURL(join(resources, "window", "index.html")).href;
  await shell.openWindowAhead(developmentServer || page, WINDOW_SIZE);
  const { runKorvel } = await import("./run-korvel");
  await runKorvel({ shell, platform, developmentServer });
}
