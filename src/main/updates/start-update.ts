import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { startAnother } from "../../shell/start-another";
import { chooseVersion, hasWorked, versionsFolder } from "./installed-versions";

/** Starts the newest version in place of this one, before anything has begun. Null when this is it. */
export function startUpdate(userData: string, current: string): Promise<void> | null {
  const place = chooseVersion(versionsFolder(userData), current);
  if (!place) return null;

  process.on("exit", (code) => {
    // A version that fails in its first start is not chosen again.
    if (code !== 0 && !hasWorked(place)) startAnother();
  });
  return import(pathToFileURL(join(place, "core", "start.js")).href);
}
