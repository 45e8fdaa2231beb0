import { realpathSync, watch } from "node:fs";
import { join } from "node:path";
import { isFolder } from "./is-folder";
import { type FolderWatch, type FolderWatchNeeds, watchEachFolder } from "./watch-each-folder";

/** Tells of changes anywhere below a folder; throws when the folder cannot be watched at all. */
export function watchFolder(
  folder: string,
  onChange: () => void,
  onDead: (error: unknown) => void,
  matters: (path: string) => boolean = () => true,
): FolderWatch {
  const needs = { folder: realPathOf(folder), onChange, onDead, matters };
  const systemWatchesTrees = process.platform === "darwin" || process.platform === "win32";
  return systemWatchesTrees ? watchTree(needs) : watchEachFolder(needs);
}

/** Watched under its short Windows name ("PROGRA~1"), a folder can end the whole process. */
function realPathOf(folder: string): string {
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
