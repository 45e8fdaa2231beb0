/*
 * Finds the folders of a workspace from the patterns in package.json and pnpm-workspace.yaml. Each
 * pattern is walked from the top folder one path part at a time, and patterns with a leading "!"
 * are then taken away from the result. All walks share one count of looks, which bounds the work.
 */
import { readdir } from "node:fs/promises";
import { basename, join } from "node:path";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import type { PackageJson } from "../node/package-json";

/** Far more than projects have. Each "**" of a pattern looks into them all again. */
const MOST_LOOKS = 20_000;

/** The folders whose packages are installed together with those of the one at the top. */
export async function workspaceFolders(
  top: string,
  { workspaces }: Pick<PackageJson, "workspaces">,
): Promise<string[]> {
  const patterns = [...workspaces, ...(await pnpmWorkspaces(top))];
  const looks = { left: MOST_LOOKS };
  const foldersOf = async (chosen: string[]) =>
    (await Promise.all(chosen.map((pattern) => foldersAt(top, pattern, looks)))).flat();

  const found = await foldersOf(patterns.filter((pattern) => !pattern.startsWith("!")));
  // Exclusions apply after everything is found, wherever they stand in the list. "!packages/old"
  // is looked up as "packages/old".
  const leftOut = await foldersOf(
    patterns.flatMap((pattern) => (pattern.startsWith("!") ? pattern.slice(1) : [])),
  );
  return [...new Set(found)].filter((folder) => !leftOut.includes(folder));
}

/** The list under "packages:", which is all that is asked of this file. */
async function pnpmWorkspaces(top: string): Promise<string[]> {
  const text = await readRegularTextFile(join(top, "pnpm-workspace.yaml")).catch(() => null);
  const lines = (text ?? "").split(/\r?\n/);
  const list = lines.slice(lines.findIndex((line) => line.startsWith("packages:")) + 1);
  // The next key at the left margin ends the list. Blank lines, comments and items that are not
  // indented do not.
  const end = list.findIndex((line) => /^[^\s#-]/.test(line));
  return list
    .slice(0, end < 0 ? undefined : end)
    .flatMap((line) => /^\s*-\s*["']?([^"'#]+)/.exec(line)?.[1]?.trim() ?? []);
}

type Looks = { left: number };

async function foldersAt(top: string, pattern: string, looks: Looks): Promise<string[]> {
  const names = pattern.split("/").filter((part) => part !== "" && part !== ".");
  // What lies outside of the project could be the whole disk.
  if (names.includes("..")) return [];
  let folders = [top];
  for (const name of names) {
    const found = await Promise.all(folders.map((folder) => foldersNamed(name, folder, looks)));
    // Several "**" can reach one folder by different ways; duplicates would multiply the looks at
    // the next part.
    folders = [...new Set(found.flat())];
  }
  return folders;
}

async function foldersNamed(name: string, parent: string, looks: Looks): Promise<string[]> {
  // When the looks are used up, the search ends quietly with what it has found.
  if (looks.left === 0) return [];
  looks.left--;
  // Not checked on disk, so the result may name a folder that does not exist.
  if (!name.includes("*")) return [join(parent, name)];
  const folders = await foldersIn(parent);
  if (name === "**") {
    const deeper = await Promise.all(folders.map((folder) => foldersNamed(name, folder, looks)));
    // "**" also stands for no folder at all, so the parent itself belongs to it.
    return [parent, ...deeper.flat()];
  }
  const [start = "", end = ""] = name.split("*");
  return folders.filter((folder) => {
    return basename(folder).startsWith(start) && basename(folder).endsWith(end);
  });
}

async function foldersIn(parent: string): Promise<string[]> {
  const entries = await readdir(parent, { withFileTypes: true }).catch(() => []);
  // A link is no directory here, so links cannot lead the walk in circles.
  return entries
    .filter((entry) => entry.isDirectory() && !/^\.|^node_modules$/.test(entry.name))
    .map(({ name }) => join(parent, name));
}
