import { constants } from "node:fs";
import { lstat, mkdir } from "node:fs/promises";
import { join } from "node:path";
import { hasErrorCode } from "../error-code";
import { isNotThere } from "../fs/is-not-there";
import { openNoFollow } from "../fs/open-no-follow";
import { NotReadableError, readRegularTextFile } from "../fs/read-regular-text-file";
import { replaceFile } from "../fs/replace-file";

export type GuardedFolder = ReturnType<typeof guardedFolder>;

/** The files of a project's folder, but nothing behind a link, which could lead anywhere. */
export function guardedFolder(projectDir: string) {
  /** Each name once, however much lies behind it. */
  const refused: string[] = [];

  /** Refuses the first name on the way that is a link, or no folder where one is needed. */
  async function mayWrite(path: string): Promise<boolean> {
    for (const way of waysTo(path)) {
      const found = await lstat(join(projectDir, way)).catch(nullWhenNotThere);
      if (!found) return true;
      if (found.isSymbolicLink() || (way !== path && !found.isDirectory())) {
        if (!refused.includes(way)) refused.push(way);
        return false;
      }
    }
    return true;
  }

  /** Null where no file is. What is no text of a usual size, such as a pipe, reads as an empty one. */
  async function read(path: string): Promise<string | null> {
    try {
      return await readRegularTextFile(join(projectDir, path));
    } catch (cause) {
      if (cause instanceof NotReadableError) return "";
      throw cause;
    }
  }

  /** Leaves an equal file alone: whoever watches the folder would take each writing for a change. */
  async function write(path: string, text: string, mode?: number): Promise<void> {
    if ((await read(path)) === text) return;
    for (const way of waysTo(path).slice(0, -1)) await makeFolder(join(projectDir, way));
    await replaceFile(join(projectDir, path), text, mode);
  }

  /** By its path alone the mode could be changed through a link. */
  async function setMode(path: string, mode: number): Promise<void> {
    const file = await openNoFollow(join(projectDir, path), constants.O_RDONLY);
    try {
      if (((await file.stat()).mode & 0o777) !== mode) await file.chmod(mode);
    } finally {
      await file.close();
    }
  }

  return { refused, mayWrite, read, write, setMode };
}

/** "a", "a/b" and "a/b/c" for "a/b/c". */
function waysTo(path: string): string[] {
  const names = path.split("/");
  return names.map((_, place) => names.slice(0, place + 1).join("/"));
}

async function makeFolder(path: string): Promise<void> {
  try {
    await mkdir(path);
  } catch (cause) {
    if (!hasErrorCode(cause, ["EEXIST"])) throw cause;
  }
}

function nullWhenNotThere(cause: unknown): null {
  if (isNotThere(cause)) return null;
  throw cause;
}
