import { type FSWatcher, readdirSync, watch } from "node:fs";
import { join } from "node:path";
import { setImmediate as nextTurn } from "node:timers/promises";
import { hasErrorCode } from "../error-code";
import { isFolder } from "./is-folder";
import { isNotThere } from "./is-not-there";

/** How long one search for folders may keep everything else waiting. */
const SLICE_MS = 20;

export type FolderWatch = { close: () => void };

export type FolderWatchNeeds = {
  folder: string;
  onChange: () => void;
  /** The watch has failed and is closed. */
  onDead: (error: unknown) => void;
  /**
   * Whether a change at this path counts. Paths are relative, with forward slashes; one that ends
   * in a slash asks whether anything below that folder can count.
   */
  matters: (path: string) => boolean;
};

/** One watch for each folder, for systems that cannot watch a whole tree. */
export function watchEachFolder(needs: FolderWatchNeeds): FolderWatch {
  const { folder, onChange, onDead, matters } = needs;
  const watched = new Map<string, { watcher: FSWatcher; inside: Set<string> }>();
  let isClosed = false;

  // What cannot be listed cannot be watched, and the caller should know at once.
  readdirSync(folder);
  follow("");

  function hear(event: string, path: string): void {
    if (event === "rename") {
      forget(path);
      if (isFolder(join(folder, path)) && matters(`${path}/`)) follow(path);
    }
    if (matters(path)) onChange();
  }

  /** With the folders inside, which are still watched when it was moved away. */
  function forget(path: string): void {
    const found = watched.get(path);
    if (!found) return;
    found.watcher.close();
    watched.delete(path);
    watched.get(folderOf(path))?.inside.delete(path);
    for (const inside of found.inside) forget(inside);
  }

  function follow(path: string): void {
    watchBelow(path).catch(fail);
  }

  async function watchBelow(top: string): Promise<void> {
    const waiting = [top];
    let sliceEnd = performance.now() + SLICE_MS;
    let hasPaused = false;
    for (const path of waiting) {
      if (performance.now() > sliceEnd) {
        await nextTurn();
        if (isClosed) return;
        sliceEnd = performance.now() + SLICE_MS;
        hasPaused = true;
      }
      waiting.push(...watchOne(path));
    }
    // During the pauses something may have changed in a folder whose turn had not come.
    if (hasPaused) onChange();
  }

  /** Gives the folders inside. Those made after the listing are heard of by the new watch. */
  function watchOne(path: string): string[] {
    if (watched.has(path)) return [];
    try {
      const watcher = watch(join(folder, path), { persistent: false }, (event, name) => {
        hear(event, join(path, String(name)));
      });
      watched.get(folderOf(path))?.inside.add(path);
      watched.set(path, { watcher: watcher.on("error", fail), inside: new Set() });
      return readdirSync(join(folder, path), { withFileTypes: true })
        .filter((entry) => entry.isDirectory())
        .map((entry) => join(path, entry.name))
        .filter((inside) => matters(`${inside}/`));
    } catch (cause) {
      // Gone again, or another account's, as a database's own folder often is.
      if (isNotThere(cause) || hasErrorCode(cause, ["EACCES", "EPERM"])) return [];
      throw cause;
    }
  }

  function fail(error: unknown): void {
    if (isClosed) return;
    close();
    onDead(error);
  }

  function close(): void {
    isClosed = true;
    forget("");
  }

  return { close };
}

function folderOf(path: string): string {
  return path.slice(0, Math.max(0, path.lastIndexOf("/")));
}
