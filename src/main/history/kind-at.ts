import { lstatSync, type Stats } from "node:fs";
import { isNotThere } from "../fs/is-not-there";
import { foldersOf } from "./file-name";
import type { Repository } from "./repository";

/** What stands at a path of git's lists; null where nothing does. */
export function kindAt({ placeOf }: Repository, path: string): Stats | null {
  try {
    return lstatSync(placeOf(path));
  } catch (cause) {
    if (isNotThere(cause)) return null;
    throw cause;
  }
}

/** Whether the way to a path leads through a link, which could end anywhere on this computer. */
export function isBehindLink(repo: Repository, path: string): boolean {
  return foldersOf(path).some((folder) => kindAt(repo, folder)?.isSymbolicLink());
}
