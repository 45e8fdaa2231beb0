import { mkdir, readdir, stat } from "node:fs/promises";
import { hostname } from "node:os";
import { basename, dirname, join } from "node:path";
import type { Folder, FolderPlace } from "../bridge/wire";

/** On Windows the disks have nothing above them, so the computer stands there. It has no path. */
const COMPUTER: Folder = { name: hostname(), path: "" };
const DISKS = Array.from("ABCDEFGHIJKLMNOPQRSTUVWXYZ", (letter) => `${letter}:\\`);

/** What a folder chooser shows of a folder. */
export async function lookIntoFolder(
  path: string,
  home: string,
  platform = process.platform,
): Promise<FolderPlace> {
  if (path === COMPUTER.path) {
    const areThere = await Promise.all(DISKS.map(leadsToFolder));
    const folders = DISKS.filter((_, index) => areThere[index]).map(folderAt);
    return { folder: COMPUTER, parent: null, home: folderAt(home), folders };
  }

  const parent = dirname(path);
  const above = platform === "win32" ? COMPUTER : null;
  return {
    folder: folderAt(path),
    parent: parent === path ? above : folderAt(parent),
    home: folderAt(home),
    folders: await foldersIn(path).catch(() => null),
  };
}

/** The top of a disk has no name. */
function folderAt(path: string): Folder {
  return { name: basename(path) || path, path };
}

async function foldersIn(path: string): Promise<Folder[]> {
  const entries = await readdir(path, { withFileTypes: true });
  const visible = entries.filter(({ name }) => !name.startsWith("."));
  const folders = await Promise.all(
    visible.map(async (entry) => {
      const found = folderAt(join(path, entry.name));
      const isFolder = entry.isSymbolicLink()
        ? await leadsToFolder(found.path)
        : entry.isDirectory();
      return isFolder ? [found] : [];
    }),
  );
  const { compare } = new Intl.Collator(undefined, { numeric: true });
  return folders.flat().sort((one, other) => compare(one.name, other.name));
}

async function leadsToFolder(link: string): Promise<boolean> {
  return stat(link).then(
    (found) => found.isDirectory(),
    () => false,
  );
}

/** Makes a folder and gives its path. Fails when there is one already. */
export async function makeFolder(inside: string, name: string): Promise<string> {
  if (inside === COMPUTER.path || basename(name) !== name)
    throw new Error(`A folder cannot be named ${name} there`);
  const path = join(inside, name);
  await mkdir(path);
  return path;
}
