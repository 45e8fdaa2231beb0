import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { startAnother } from "../../shell/start-another";
import { chooseVersion, giveUp, hasWorked, versionsFolder } from "./installed-versions";

/** Starts the newest version in place of this one, before anything has begun. Null when this is it. */
export function startUpdate(userData: string, current: string): Promise<void> | null {
  const place = chooseVersion(versionsFolder(userData), current);
  if (!place) return null;

  process.on("exit", (code) => {
    if (code === 0 || hasWorked(place)) return;
    giveUp(place);
    startAnother();
  });
  // The new version reads and runs all of its own before it lets anything else happen.
  const isTold = hasWorked(place) ? Promise.resolve() : tell(place);
  return isTold.then(() => import(pathToFileURL(join(place, "core", "start.js")).href));
}

async function tell(place: string): Promise<void> {
  try {
    const { tellOfFirstStart } = await import("./first-start");
    tellOfFirstStart(place);
  } catch {
    // The start goes on all the same.
  }
}
