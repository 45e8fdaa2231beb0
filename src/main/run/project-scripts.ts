/*
 * Reads a project's package.json and tells which scripts can be started, which one to suggest, and
 * which commands may name the app's port. Problems with the folder or the file come back as
 * states, so a caller switches on the state instead of catching errors. Both ways in share the
 * file reading and commandsOf, and so agree on what counts as a script.
 */
import { readdir } from "node:fs/promises";
import { join } from "node:path";
import type { ProjectScriptsResult } from "../../../shared/contract/run";
import { leadsToFolder } from "../fs/leads-to-folder";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { type PackageJson, parsePackageJson } from "../node/package-json";
import { dependenciesState } from "./dependencies-state";
import {
  isPlainWord,
  MAX_SCRIPT_NAME_LENGTH,
  type PackageManager,
  packageManagerFor,
} from "./package-manager";

const MAX_SCRIPTS = 24;
/**
 * The order is the preference, both for the suggestion and for the commands that are searched for
 * a port.
 */
const PREFERRED_SCRIPTS = ["dev", "start", "develop", "serve"];

type Answer<State> = Extract<ProjectScriptsResult, { state: State }>;

/**
 * Only answers from a package.json that could be parsed carry a packageManager, so its presence
 * tells the two groups apart.
 */
export type ProjectScripts =
  | Answer<"folder-unavailable" | "no-package-file" | "package-file-unreadable">
  | (Answer<"no-scripts" | "no-runnable-script" | "scripts"> & { packageManager: PackageManager });

type DeclaredScripts =
  | { state: "package-file-unreadable" }
  | { state: "no-scripts" }
  | { state: "no-runnable-script"; names: string[] }
  | { state: "scripts"; scripts: string[]; recommended: string };

/** What a project can start, how far its packages are installed, and who installs them. */
export async function readProjectScripts(folder: string): Promise<ProjectScripts> {
  if (!(await leadsToFolder(folder))) return { state: "folder-unavailable" };

  let text: string | null;
  // Null means that there is no file. An error means that something is there which cannot be read
  // as a regular file, such as a link.
  try {
    text = await readPackageFile(folder);
  } catch {
    return { state: "package-file-unreadable", dependencies: "not-needed" };
  }
  if (text === null) return { state: "no-package-file", dependencies: "not-needed" };

  const declared = scriptsFromPackageJson(text);
  const packageJson = parsePackageJson(text);
  if (declared.state === "package-file-unreadable" || !packageJson) {
    return { state: "package-file-unreadable", dependencies: "not-needed" };
  }
  // A folder that cannot be listed counts as one without lockfiles, which gives npm.
  const packageManager = packageManagerFor(await readdir(folder).catch(() => []));
  const dependencies = await dependenciesState(folder, packageJson, packageManager);
  return { ...declared, dependencies, packageManager };
}

/** The scripts that Korvel is willing to start, by their names. */
export function scriptsFromPackageJson(text: string): DeclaredScripts {
  const packageJson = parsePackageJson(text);
  if (!packageJson) return { state: "package-file-unreadable" };

  const names = [...commandsOf(packageJson).keys()];
  if (names.length === 0) return { state: "no-scripts" };

  // Filtered before it is cut, so that unusable names take up none of the places.
  const scripts = names.filter(isPlainWord).slice(0, MAX_SCRIPTS);
  // Searches the cut list, so the suggestion is always one of the scripts returned. It is
  // undefined only when no name is a plain word.
  const recommended = PREFERRED_SCRIPTS.find((name) => scripts.includes(name)) ?? scripts[0];
  if (recommended === undefined) {
    // These names have passed no check and may be of any number and length, so both are limited.
    const shown = names.slice(0, MAX_SCRIPTS).map((name) => name.slice(0, MAX_SCRIPT_NAME_LENGTH));
    return { state: "no-runnable-script", names: shown };
  }
  return { state: "scripts", scripts, recommended };
}

/** The commands that may name the app's port. A script beside the usual ones may start anything. */
export async function readScriptBodies(folder: string): Promise<string[]> {
  const text = await readPackageFile(folder).catch(() => null);
  const packageJson = text === null ? null : parsePackageJson(text);
  if (!packageJson) return [];

  const commands = commandsOf(packageJson);
  // A usual name without a command adds nothing. {"start":"b","dev":"a"} gives "a", then "b".
  const usual = PREFERRED_SCRIPTS.flatMap((name) => commands.get(name) ?? []);
  return usual.length > 0 ? usual : [...commands.values()];
}

/** A blank command starts nothing, so it does not count as a script. */
export function commandsOf({ scripts }: PackageJson): Map<string, string> {
  const commands = Object.entries(scripts).filter(
    (entry): entry is [string, string] => typeof entry[1] === "string" && entry[1].trim() !== "",
  );
  // In a Map, a name such as "constructor" finds nothing that is inherited.
  return new Map(commands);
}

function readPackageFile(folder: string): Promise<string | null> {
  return readRegularTextFile(join(folder, "package.json"));
}
