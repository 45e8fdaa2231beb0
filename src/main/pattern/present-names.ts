import { type Dirent, readdirSync } from "node:fs";
import { join } from "node:path";
import { hasErrorCode } from "../error-code";
import { createPauses } from "../pauses";

const WALK_DEPTH = 3;
const MOST_ENTRIES_WALKED = 2000;
/** Other people's work, and what tools make anew. */
const NOT_WALKED = new Set([
  "node_modules",
  ".venv",
  "venv",
  ".git",
  "__pycache__",
  "dist",
  "build",
  ".next",
  ".nuxt",
  ".svelte-kit",
  "coverage",
  ".turbo",
  ".cache",
  "out",
  ".vercel",
  ".parcel-cache",
  ".output",
]);

type Names = {
  names: string[];
  /** False when there may be more than these. */
  complete: boolean;
};
type Folder = { path: string; depth: number };

/** The paths of what lies near the top of a folder, the nearest first. */
export async function presentNames(folder: string): Promise<Names> {
  const names: string[] = [];
  const folders: Folder[] = [{ path: "", depth: 0 }];
  let complete = true;

  const pause = createPauses();
  for (const { path, depth } of folders) {
    await pause();
    const entries = entriesOf(join(folder, path));
    if (entries === null) complete = false;
    for (const entry of entries ?? []) {
      if (names.length === MOST_ENTRIES_WALKED) return { names, complete: false };
      const name = path === "" ? entry.name : `${path}/${entry.name}`;
      names.push(name);
      if (entry.isDirectory() && depth < WALK_DEPTH && !NOT_WALKED.has(entry.name)) {
        folders.push({ path: name, depth: depth + 1 });
      }
    }
  }
  return { names, complete };
}

/** Null for a folder that does not let itself be listed; one that has gone meanwhile is empty. */
function entriesOf(folder: string): Dirent[] | null {
  try {
    return readdirSync(folder, { withFileTypes: true });
  } catch (cause) {
    return hasErrorCode(cause, ["ENOENT"]) ? [] : null;
  }
}
