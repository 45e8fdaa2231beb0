import { join } from "node:path";

type Where = { environment: NodeJS.ProcessEnv; platform: string; home: string };

/** Where each system keeps what an application stores for its user. */
export function userDataFolder({ environment, platform, home }: Where): string {
  if (platform === "darwin") return join(home, "Library", "Application Support", "Korvel");
  if (platform === "win32") {
    return join(environment.APPDATA || join(home, "AppData", "Roaming"), "Korvel");
  }
  return join(environment.XDG_CONFIG_HOME || join(home, ".config"), "Korvel");
}
