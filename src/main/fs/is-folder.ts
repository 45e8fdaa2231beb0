import { lstatSync } from "node:fs";

/** Whether a folder itself is there: a link to one could lead anywhere. */
export function isFolder(path: string): boolean {
  try {
    return lstatSync(path).isDirectory();
  } catch {
    return false;
  }
}
