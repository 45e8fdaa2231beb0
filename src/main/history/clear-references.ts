import { readdir, readFile, rm } from "node:fs/promises";
import { basename, join } from "node:path";
import { ifThere } from "../fs/if-there";
import type { Repository } from "./repository";

const FOLDER_LOOK = "desktop.ini";
const LONGEST_NAME = 40;

/**
 * Clears away what programs that keep folders in the cloud put between git's branches. Git takes
 * "desktop.ini" for a branch without its versions, and then neither fetches nor packs.
 */
export async function clearReferences(repo: Repository): Promise<void> {
  const references = join(repo.commonDir, "refs");
  for (const path of (await ifThere(readdir(references, { recursive: true }))) ?? []) {
    const file = join(references, path);
    if (basename(path) === FOLDER_LOOK) await rm(file, { force: true });
    if (/^heads\b.* /.test(path)) await keepOtherSide(repo, file);
  }
}

/**
 * Where two computers have added versions, such a program keeps one side as "main (conflicted copy)".
 * Git knows no branch of that name, and would delete its versions one day.
 */
async function keepOtherSide(repo: Repository, file: string): Promise<void> {
  const name = basename(file)
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, "-")
    .slice(0, LONGEST_NAME)
    .replace(/^-|-$/g, "");
  try {
    const version = (await readFile(file, "utf8")).trim();
    await repo.git(["update-ref", `refs/heads/${name}`, version, ""]);
    await rm(file);
  } catch {
    // Its versions may still be on their way to this computer.
  }
}
