import { mkdirSync } from "node:fs";
import { join } from "node:path";
import { isFolder } from "../fs/is-folder";

/** The folder that Korvel and the assistant share, inside the project's own. */
export const KORVEL_DIR = ".korvel";

/** Makes a folder inside it when there is none. A link there could lead out of the project. */
export function ensureKorvelFolder(projectDir: string, name: string): string {
  const korvel = join(projectDir, KORVEL_DIR);
  const folder = join(korvel, name);
  for (const path of [korvel, folder]) ensureFolder(path);
  return folder;
}

function ensureFolder(path: string): void {
  if (isFolder(path)) return;
  try {
    mkdirSync(path);
  } catch (cause) {
    // The assistant's command may have made it in the same moment.
    if (!isFolder(path)) {
      throw new Error(`${path} is not a folder Korvel can write into`, { cause });
    }
  }
}
