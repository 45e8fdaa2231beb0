import { unwatchFile, watchFile } from "node:fs";
import { join } from "node:path";

const INTERVAL_MS = 1000;

/** Tells when git may keep versions of other files than before, which changes none of the files. */
export function createIndexWatch(gitDirOf: (folder: string) => Promise<string>) {
  let stop = () => {};

  /** Follows this folder in place of the last one. */
  return async function follow(folder: string | null, changed: () => void): Promise<void> {
    stop();
    let isOver = folder === null;
    stop = () => {
      isOver = true;
    };
    if (folder === null) return;

    const gitDir = await gitDirOf(folder).catch(() => join(folder, ".git"));
    if (isOver) return;
    const index = join(gitDir, "index");
    // By its path: git replaces the file each time, and a folder may get its history only later.
    watchFile(index, { interval: INTERVAL_MS, persistent: false }, changed);
    stop = () => unwatchFile(index, changed);
  };
}
