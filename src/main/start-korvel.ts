import { readFileSync } from "node:fs";
import { homedir } from "node:os";
import { join } from "node:path";
import { version } from "../../package.json";
import { createShell } from "../shell/create-shell";
import { runKorvel } from "./run-korvel";
import { userDataFolder } from "./user-data-folder";

/** Starts Korvel from its built files. The tests' entry adds switches to the browser. */
export async function startKorvel(browserSwitches: string[] = []): Promise<void> {
  const { env: environment, platform } = process;
  const home = homedir();
  const resources = join(import.meta.dirname, "..");

  const shell = createShell({
    environment,
    platform,
    isPackaged: false,
    version,
    folders: { userData: userDataFolder({ environment, platform, home }), home, resources },
    bridgeScript: readFileSync(join(resources, "bridge", "bridge.js"), "utf8"),
    browserSwitches,
  });
  await runKorvel({ shell, platform, developmentServer: environment.KORVEL_DEVELOPMENT_SERVER });
}
