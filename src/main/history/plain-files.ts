import { type Dirent, lstatSync } from "node:fs";
import { readdir, realpath } from "node:fs/promises";
import { join, sep } from "node:path";
import { ifThere } from "../fs/if-there";
import { isNotThere } from "../fs/is-not-there";
import { toText } from "./file-name";

/** Where tools keep what is theirs, often behind a link. Korvel has git write nothing there. */
const OF_OTHERS = /^(?:hooks|modules|lfs|annex)$/;
/** There can be very many in these, and git never writes one that is there. */
const OBJECTS = /^objects\/[\da-f]{2}$/;
/** Within this, a second change of a folder can have the same time as the first. */
const TOO_NEW_MS = 1000;

/** What was plain in a folder when it last changed: its folders, by their paths. */
type Look = { changed: number; folders: string[] };

export type StrangeFileIn = ReturnType<typeof createStrangeFileSearch>;

/**
 * Finds the first of git's own files that is none of its making: a link that leads out, where git would
 * write into another file of the owner's, or a pipe, at which it would wait for ever.
 */
export function createStrangeFileSearch() {
  /** A big team has thousands of branches, and git is asked many times. */
  const looks = new Map<string, Look>();

  return async function strangeFileIn(gitDir: string): Promise<string | null> {
    const waiting = [""];
    for (const folder of waiting) {
      const key = join(gitDir, folder);
      const changed = lastChangeOf(placeOf(gitDir, folder));
      const known = looks.get(key);
      if (known?.changed === changed) {
        waiting.push(...known.folders);
        continue;
      }
      looks.delete(key);
      const folders: string[] = [];
      for (const entry of await entriesOf(gitDir, folder)) {
        const path = `${folder}${entry.name}`;
        if (OF_OTHERS.test(path)) continue;
        if (entry.isDirectory()) {
          if (!OBJECTS.test(path)) folders.push(`${path}/`);
        } else if (!entry.isFile() && !entry.isSocket()) {
          if (!entry.isSymbolicLink() || !(await staysInside(gitDir, path))) return toText(path);
        }
      }
      if (Date.now() - changed > TOO_NEW_MS) looks.set(key, { changed, folders });
      waiting.push(...folders);
    }
    return null;
  };
}

/** Before each git command this is asked of every folder, and waiting for each takes longer than looking. */
function lastChangeOf(folder: Buffer): number {
  try {
    return lstatSync(folder).ctimeMs;
  } catch (cause) {
    if (isNotThere(cause)) return 0;
    throw cause;
  }
}

/** With each byte of a name as one character: a name can hold any. */
async function entriesOf(gitDir: string, folder: string): Promise<Dirent[]> {
  const options = { withFileTypes: true, encoding: "latin1" } as const;
  // Git removes folders that have become empty.
  return (await ifThere(readdir(placeOf(gitDir, folder), options))) ?? [];
}

/** Old gits made a link of the file that tells the branch, and Windows shows files of a cloud as links. */
async function staysInside(gitDir: string, path: string): Promise<boolean> {
  const [folder, target] = await Promise.all([
    realpath(gitDir),
    realpath(placeOf(gitDir, path)).catch(() => ""),
  ]);
  return target.startsWith(folder + sep);
}

function placeOf(gitDir: string, path: string): Buffer {
  return Buffer.concat([Buffer.from(join(gitDir, sep)), Buffer.from(path, "latin1")]);
}
