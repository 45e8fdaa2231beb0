import { constants } from "node:fs";
import { lstat, mkdir, rm } from "node:fs/promises";
import { join } from "node:path";
import { t } from "../../../shared/texts/lookup";
import { hasErrorCode } from "../error-code";
import { hintError } from "../hint-error";
import { ifThere } from "./if-there";
import { openNoFollow } from "./open-no-follow";
import { NotReadableError, readRegularTextFile } from "./read-regular-text-file";
import { replaceFile } from "./replace-file";

const { O_RDONLY, O_WRONLY, O_CREAT, O_APPEND } = constants;

export type GuardedFolder = ReturnType<typeof guardedFolder>;

/**
 * The files of a project's folder, or of its history, but nothing behind a link, which could lead
 * anywhere. Whatever Korvel writes there goes through this.
 */
export function guardedFolder(folder: string) {
  /** Each name once, however much lies behind it. */
  const refused: string[] = [];

  /** The first name on the way that is a link, or no folder where one is needed. */
  async function inTheWay(path: string): Promise<string | null> {
    for (const way of waysTo(path)) {
      const found = await ifThere(lstat(join(folder, way)));
      if (!found) return null;
      if (found.isSymbolicLink() || (way !== path && !found.isDirectory())) return way;
    }
    return null;
  }

  async function mayWrite(path: string): Promise<boolean> {
    const way = await inTheWay(path);
    if (way !== null && !refused.includes(way)) refused.push(way);
    return way === null;
  }

  async function requireWay(path: string): Promise<void> {
    const name = await inTheWay(path);
    if (name !== null) throw hintError(t("main.leadsElsewhere", { name }));
    for (const way of waysTo(path).slice(0, -1)) await makeOne(join(folder, way));
  }

  /** Null where no file is. What is no text of a usual size, such as a pipe, reads as an empty one. */
  async function read(path: string): Promise<string | null> {
    try {
      return await readRegularTextFile(join(folder, path));
    } catch (cause) {
      if (cause instanceof NotReadableError) return "";
      throw cause;
    }
  }

  /** Leaves an equal file alone: whoever watches the folder would take each writing for a change. */
  async function write(path: string, data: string | Uint8Array, mode?: number): Promise<void> {
    await requireWay(path);
    if ((await read(path)) === data) return;
    await replaceFile(join(folder, path), data, mode);
  }

  /** Adds to the end, also of a file that somebody else is writing to. */
  async function append(path: string, text: string): Promise<void> {
    await requireWay(path);
    const file = await openNoFollow(join(folder, path), O_WRONLY | O_CREAT | O_APPEND, 0o666);
    try {
      await file.writeFile(text);
    } finally {
      await file.close();
    }
  }

  /** By its path alone the mode could be changed through a link. */
  async function setMode(path: string, mode: number): Promise<void> {
    const file = await openNoFollow(join(folder, path), O_RDONLY);
    try {
      if (((await file.stat()).mode & 0o777) !== mode) await file.chmod(mode);
    } finally {
      await file.close();
    }
  }

  async function makeFolder(path: string): Promise<void> {
    await requireWay(`${path}/`);
  }

  /** Takes away a file or a link, when there is one. */
  async function remove(path: string): Promise<void> {
    const way = await inTheWay(path);
    if (way === null || way === path) await rm(join(folder, path), { force: true });
  }

  return { refused, mayWrite, read, write, append, setMode, makeFolder, remove };
}

/** "a", "a/b" and "a/b/c" for "a/b/c". */
function waysTo(path: string): string[] {
  const names = path.split("/");
  return names.map((_, place) => names.slice(0, place + 1).join("/"));
}

async function makeOne(path: string): Promise<void> {
  try {
    await mkdir(path);
  } catch (cause) {
    if (!hasErrorCode(cause, ["EEXIST"])) throw cause;
  }
}
