import { readdir } from "node:fs/promises";
import { basename, join } from "node:path";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import type { PackageJson } from "../node/package-json";

/** The folders whose packages are installed together with those of the one at the top. */
export async function workspaceFolders(
  top: string,
  { workspaces }: Pick<PackageJson, "workspaces">,
): Promise<string[]> {
  const patterns = [...workspaces, ...(await pnpmWorkspaces(top))];
  const foldersOf = async (chosen: string[]) =>
    (await Promise.all(chosen.map((pattern) => foldersAt(top, pattern)))).flat();

  const found = await foldersOf(patterns.filter((pattern) => !pattern.startsWith("!")));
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
  const end = list.findIndex((line) => /^[^\s#-]/.test(line));
  return list
    .slice(0, end < 0 ? undefined : end)
    .flatMap((line) => /^\s*-\s*["']?([^"'#]+)/.exec(line)?.[1]?.trim() ?? []);
}

async function foldersAt(top: string, pattern: string): Promise<string[]> {
  let folders = [top];
  for (const name of pattern.split("/").filter((part) => part !== "" && part !== ".")) {
    folders = (await Promise.all(folders.map((folder) => foldersNamed(name, folder)))).flat();
  }
  return folders;
}

async function foldersNamed(name: string, parent: string): Promise<string[]> {
  if (!name.includes("*")) return [join(parent, name)];
  const folders = await foldersIn(parent);
  if (name === "**") {
    const deeper = await Promise.all(folders.map((folder) => foldersNamed(name, folder)));
    return [parent, ...deeper.flat()];
  }
  const [start = "", end = ""] = name.split("*");
  return folders.filter((folder) => {
    return basename(folder).startsWith(start) && basename(folder).endsWith(end);
  });
}

async function foldersIn(parent: string): Promise<string[]> {
  const entries = await readdir(parent, { withFileTypes: true }).catch(() => []);
  return entries
    .filter((entry) => entry.isDirectory() && !/^\.|^node_modules$/.test(entry.name))
    .map(({ name }) => join(parent, name));
}
