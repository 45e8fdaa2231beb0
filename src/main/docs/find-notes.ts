import type { Dirent } from "node:fs";
import { readdir } from "node:fs/promises";
import { join } from "node:path";
import type { DocEntry, DocsList } from "../../../shared/contract/docs";
import { isMarkdownName } from "../../../shared/note-link";
import { isNotThere } from "../fs/is-not-there";

const MAX_SCAN_DEPTH = 8;
const MAX_FILES = 500;
const MAX_ENTRIES_SCANNED = 40 * MAX_FILES;

/** What tools make or keep there was not written for the owner. */
const EXCLUDED_DIR_NAMES = new Set([
  "node_modules",
  ".git",
  ".korvel",
  ".next",
  "dist",
  "out",
  "build",
  ".turbo",
  ".cache",
  ".vercel",
  ".netlify",
  ".nuxt",
  ".svelte-kit",
  ".parcel-cache",
  "coverage",
  ".idea",
  ".vscode",
  "__pycache__",
  ".venv",
  "venv",
  "target",
]);

const byPath = new Intl.Collator();

/** The markdown notes in a project's folder, as many as Korvel lists. It follows no links. */
export async function findNotes(root: string): Promise<DocsList> {
  const files: DocEntry[] = [];
  let scanned = 0;
  let truncated = false;

  async function walk(entries: Dirent[], above: string, depth: number): Promise<void> {
    for (const entry of entries) {
      scanned++;
      if (scanned > MAX_ENTRIES_SCANNED) truncated = true;
      if (truncated) return;

      const { name } = entry;
      const relativePath = above + name;
      if (entry.isSymbolicLink()) continue;
      if (entry.isDirectory()) {
        if (depth === MAX_SCAN_DEPTH || EXCLUDED_DIR_NAMES.has(name)) continue;
        // One folder that cannot be read does not keep the others from the owner.
        const inside = await entriesOf(join(root, relativePath)).catch(() => []);
        await walk(inside, `${relativePath}/`, depth + 1);
      } else if (isMarkdownName(name)) {
        files.push({ relativePath, name });
        truncated = files.length === MAX_FILES;
      }
    }
  }

  await walk(await entriesOf(root), "", 0);
  files.sort((a, b) => byPath.compare(a.relativePath.toLowerCase(), b.relativePath.toLowerCase()));
  return { files, truncated };
}

async function entriesOf(folder: string): Promise<Dirent[]> {
  try {
    return await readdir(folder, { withFileTypes: true });
  } catch (cause) {
    if (isNotThere(cause)) return [];
    throw cause;
  }
}
