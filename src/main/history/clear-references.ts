import { readdir, rm } from "node:fs/promises";
import { basename, join } from "node:path";
import { ifThere } from "../fs/if-there";
import type { Repository } from "./repository";

/** Programs that keep folders in the cloud put this into each, also where git keeps its branches. */
const FOLDER_LOOK = "desktop.ini";

/** Git takes such a file for a branch without its versions, and then neither fetches nor packs. */
export async function clearReferences({ commonDir }: Repository): Promise<void> {
  const references = join(commonDir, "refs");
  for (const path of (await ifThere(readdir(references, { recursive: true }))) ?? []) {
    if (basename(path) === FOLDER_LOOK) await rm(join(references, path), { force: true });
  }
}
