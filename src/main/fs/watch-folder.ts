import { realpathSync, type Stats, statSync, watch } from "node:fs";
import { stat } from "node:fs/promises";
import { join } from "node:path";
import { isFolder } from "./is-folder";
import { type FolderWatch, type FolderWatchNeeds, watchEachFolder } from "./watch-each-folder";

const LOOK_EVERY_MS = 1000;

/**
 * Tells of changes anywhere below a folder, also once it has been gone or another one has taken its
 * place. Throws when the folder cannot be watched at all.
 */
export function watchFolder(
  folder: string,
  onChange: () => void,
  onDead: (error: unknown) => void,
  matters: (path: string) => boolean = () => true,
): FolderWatch {
  // Before the watch, and not with the first look, which would take another folder for this one.
  let seen = identityOf(statSync(folder));
  let inside = watchInside();
  let nextLook = lookSoon();
  let isClosed = false;

  function watchInside(): FolderWatch {
    const needs = { folder: folderToWatch(folder), onChange, onDead: fail, matters };
    const systemWatchesTrees = process.platform === "darwin" || process.platform === "win32";
    return systemWatchesTrees ? watchTree(needs) : watchEachFolder(needs);
  }

  function lookSoon(): NodeJS.Timeout {
    return setTimeout(look, LOOK_EVERY_MS).unref();
  }

  /** No system tells of a disk that was pulled out, or of a folder above that was moved. */
  async function look(): Promise<void> {
    const found = await stat(folder).then(identityOf, () => undefined);
    if (isClosed) return;
    nextLook = lookSoon();
    if (found === seen) return;
    seen = found;
    inside.close();
    try {
      if (found) inside = watchInside();
      onChange();
    } catch (error) {
      fail(error);
    }
  }

  function fail(error: unknown): void {
    close();
    onDead(error);
  }

  function close(): void {
    isClosed = true;
    clearTimeout(nextLook);
    inside.close();
  }

  return { close };
}

/** Nothing for what is no folder. */
function identityOf(found: Stats): string | undefined {
  // The system may give a new folder the number of one that was just removed.
  return found.isDirectory() ? `${found.dev} ${found.ino} ${found.birthtimeMs}` : undefined;
}

/** Watched under its short Windows name ("PROGRA~1"), a folder can end the whole process. */
function folderToWatch(folder: string): string {
  try {
    return realpathSync.native(folder);
  } catch {
    return folder;
  }
}

function watchTree({ folder, onChange, onDead, matters }: FolderWatchNeeds): FolderWatch {
  const watcher = watch(folder, { recursive: true, persistent: false }, (event, name) => {
    // Windows names none when more has changed than it can tell.
    if (name === null) return onChange();
    const path = String(name).replaceAll("\\", "/");
    // Windows also reports a folder for each change inside it, which speaks for itself.
    if (matters(path) && !(event === "change" && isFolder(join(folder, path)))) onChange();
  });
  return watcher.on("error", (error) => {
    watcher.close();
    onDead(error);
  });
}
