import { stat } from "node:fs/promises";

/** Whether a folder is there, be it behind a link. */
export async function leadsToFolder(path: string): Promise<boolean> {
  try {
    return (await stat(path)).isDirectory();
  } catch {
    return false;
  }
}
