import { readdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { removeInside } from "../downloads/remove-inside";
import { compareVersions, parseNodeVersion } from "../node/node-version";

/** What an update has to be made for. */
export const COMPUTER = `${process.platform}-${process.arch}`;
/** Marks in a version's folder: it was started once, and on which computer its window has opened. */
const TRIED = "tried";
const WORKS = "works";

/** Where updates are put, a folder for each version. */
export function versionsFolder(userData: string): string {
  return join(userData, "versions");
}

export function isNewer(version: string, than: string): boolean {
  const [one, other] = [parseNodeVersion(version), parseNodeVersion(than)];
  return one !== null && other !== null && compareVersions(one, other) > 0;
}

/** The folder of the newest version that may start in place of this one, or null. */
export function chooseVersion(folder: string, current: string): string | null {
  const places = versionsIn(folder)
    .filter((version) => isNewer(version, current))
    .sort((one, other) => (isNewer(one, other) ? -1 : 1))
    .map((version) => join(folder, version));
  return places.find((place) => hasWorked(place) || isFirstTry(place)) ?? null;
}

/** Whoever finds the mark there knows that the first start has led to no window. */
function isFirstTry(place: string): boolean {
  try {
    writeFileSync(join(place, TRIED), "", { flag: "wx" });
    return true;
  } catch {
    return false;
  }
}

/** An owner can bring all their files to another kind of computer, where this version cannot start. */
export function hasWorked(place: string): boolean {
  try {
    const computer = readFileSync(join(place, WORKS), "utf8");
    // Earlier versions have left it empty.
    return computer === "" || computer === COMPUTER;
  } catch {
    return false;
  }
}

/** This version works, and needs neither the older ones nor what a killed Korvel was getting. */
export async function settleVersion(folder: string, current: string): Promise<void> {
  for (const name of versionsIn(folder)) {
    const place = join(folder, name);
    if (name === current) writeFileSync(join(place, WORKS), COMPUTER);
    else if (!isNewer(name, current)) await removeInside(folder, place);
  }
}

function versionsIn(folder: string): string[] {
  try {
    return readdirSync(folder);
  } catch {
    // No update has come yet.
    return [];
  }
}
