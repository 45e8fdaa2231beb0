import { lstatSync, readFileSync, statSync } from "node:fs";
import { join } from "node:path";
import type { FolderWatch } from "../fs/watch-each-folder";
import { watchFolder } from "../fs/watch-folder";
import { KIT } from "../scaffold/kit";

/** Folders of which nothing is on screen. They are large, or change all the time. */
const NOT_SHOWN = [
  String.raw`node_modules|\.venv|venv|__pycache__|coverage|dist|build|out`,
  String.raw`\.next|\.nuxt|\.svelte-kit|\.output|\.turbo|\.cache|\.parcel-cache|\.vercel`,
].join("|");
/** Of Korvel's own folder only what the assistant notes down, and what was sent where. */
const TELLING_KORVEL_FILES = String.raw`(?:app-notes|deployments)\.json$`;
/** Of git's own files only these tell of new versions; the others change when git is only asked. */
const TELLING_GIT_FILES = "HEAD$|packed-refs$|(?:refs|reftable)/";

const SILENT = new RegExp(
  [
    `(?:^|/)(?:${NOT_SHOWN})/`,
    String.raw`(?:^|/)\.git/(?!$|${TELLING_GIT_FILES})`,
    String.raw`^\.korvel(?:$|/(?!$|${TELLING_KORVEL_FILES}))`,
    // A new file on its way to its name.
    String.raw`\.[\da-f]{16}\.tmp$`,
    "-shm$",
  ].join("|"),
);

/** Tells of the changes in a project's folder that can change what the window shows. */
export function watchProjectFolder(
  folder: string,
  onChange: () => void,
  onDead: (error: unknown) => void,
): FolderWatch {
  /** Who only reads an SQLite database makes and removes its log, or takes it over as its owner. */
  function holdsNewRows(log: string): boolean {
    try {
      const { size, mtimeMs, ctimeMs } = statSync(join(folder, log));
      // What has changed last is the content. The computer's clock may have been set back since.
      return size > 0 && mtimeMs === ctimeMs;
    } catch {
      return false;
    }
  }

  /** Korvel adds these by itself when the project is opened. */
  function isKorvelsOwn(path: string): boolean {
    const text = KIT.pointers[path];
    if (text === undefined) return false;
    const place = join(folder, path);
    try {
      const found = lstatSync(place);
      const isAsLong = found.isFile() && found.size === Buffer.byteLength(text);
      return isAsLong && readFileSync(place, "utf8") === text;
    } catch {
      return false;
    }
  }

  return watchFolder(folder, onChange, onDead, (path) => {
    if (SILENT.test(path) || isKorvelsOwn(path)) return false;
    return !path.endsWith("-wal") || holdsNewRows(path);
  });
}
