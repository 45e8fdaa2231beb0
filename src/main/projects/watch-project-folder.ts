import { statSync } from "node:fs";
import { join } from "node:path";
import type { FolderWatch } from "../fs/watch-each-folder";
import { watchFolder } from "../fs/watch-folder";

/** Folders of which nothing is on screen. They are large, or change all the time. */
const NOT_SHOWN = [
  String.raw`node_modules|\.venv|venv|__pycache__|coverage|dist|build|out`,
  String.raw`\.next|\.nuxt|\.svelte-kit|\.output|\.turbo|\.cache|\.parcel-cache|\.vercel`,
  String.raw`\.korvel/(?:ask|answers)`,
].join("|");
/** Of git's own files only these tell of new versions; the others change when git is only asked. */
const TELLING_GIT_FILES = "HEAD$|packed-refs$|(?:refs|reftable)/";

const SILENT = new RegExp(
  String.raw`(?:^|/)(?:(?:${NOT_SHOWN})/|\.git/(?!$|${TELLING_GIT_FILES}))|-shm$`,
);

/** Tells of the changes in a project's folder that can change what the window shows. */
export function watchProjectFolder(
  folder: string,
  onChange: () => void,
  onDead: (error: unknown) => void,
): FolderWatch {
  let newestRows = Date.now();

  /** Who only reads an SQLite database makes and removes its log, or takes it over as its owner. */
  function holdsNewRows(log: string): boolean {
    try {
      const { size, mtimeMs } = statSync(join(folder, log));
      if (size === 0 || mtimeMs <= newestRows) return false;
      newestRows = mtimeMs;
      return true;
    } catch {
      return false;
    }
  }

  return watchFolder(folder, onChange, onDead, (path) => {
    return !SILENT.test(path) && (!path.endsWith("-wal") || holdsNewRows(path));
  });
}
