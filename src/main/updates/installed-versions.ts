import { appendFileSync, readdirSync, readFileSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { removeOurs } from "../downloads/remove-ours";
import { compareVersions, parseNodeVersion } from "../node/node-version";

/** What an update has to be made for. */
export const COMPUTER = `${process.platform}-${process.arch}`;
/** Marks in a version's folder: a letter for each start, and on which computer its window has opened. */
const TRIED = "tried";
const WORKS = "works";
/** A start can be cut off, as by an owner who switches off meanwhile. One that always is leads nowhere. */
const MOST_TRIES = 3;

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
  return places.find((place) => hasWorked(place) || tryOnceMore(place)) ?? null;
}

/** Counts the start before it begins, or one that brings the computer down would be tried for ever. */
function tryOnceMore(place: string): boolean {
  if (worksOn(place) !== null || hasFailed(place)) return false;
  try {
    appendFileSync(join(place, TRIED), "x");
    return true;
  } catch {
    return false;
  }
}

/** Whether a version never got as far as its window, and is not tried again. */
export function hasFailed(place: string): boolean {
  return worksOn(place) === null && triesOf(place) >= MOST_TRIES;
}

function triesOf(place: string): number {
  return statSync(join(place, TRIED), { throwIfNoEntry: false })?.size ?? 0;
}

/** For a version that has ended its first start with an error. */
export function giveUp(place: string): void {
  writeFileSync(join(place, TRIED), "x".repeat(MOST_TRIES));
}

/** An owner can bring all their files to another kind of computer, where this version cannot start. */
export function hasWorked(place: string): boolean {
  const computer = worksOn(place);
  // Earlier versions have left it empty.
  return computer === "" || computer === COMPUTER;
}

/** Null where its window has never opened. */
function worksOn(place: string): string | null {
  try {
    return readFileSync(join(place, WORKS), "utf8");
  } catch {
    return null;
  }
}

/** This version works, and needs neither the older ones nor what a killed Korvel was getting. */
export async function settleVersion(folder: string, current: string): Promise<void> {
  for (const name of versionsIn(folder)) {
    const place = join(folder, name);
    if (name === current) writeFileSync(join(place, WORKS), COMPUTER);
    else if (!isNewer(name, current)) await removeOurs(folder, place);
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
