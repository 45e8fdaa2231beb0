import { constants } from "node:fs";
import { type FileHandle, lstat, open } from "node:fs/promises";
import { isNotThere } from "./is-not-there";

type System = {
  /** Absent on Windows. */
  noFollow: number | undefined;
  lstat: (path: string) => Promise<{ isSymbolicLink: () => boolean }>;
  open: typeof open;
};

const REAL: System = { noFollow: constants.O_NOFOLLOW, lstat, open };

/** Opens a file, but never through a link at the file itself: that fails with "ELOOP" or "EMLINK". */
export async function openNoFollow(
  path: string,
  flags: number,
  mode?: number,
  system = REAL,
): Promise<FileHandle> {
  if (system.noFollow !== undefined) return system.open(path, flags | system.noFollow, mode);

  if (await isLink(path, system)) {
    throw Object.assign(new Error(`refused to open ${path} through a link`), { code: "ELOOP" });
  }
  return system.open(path, flags, mode);
}

async function isLink(path: string, system: System): Promise<boolean> {
  try {
    return (await system.lstat(path)).isSymbolicLink();
  } catch (cause) {
    // The open may be about to create it.
    if (isNotThere(cause)) return false;
    throw cause;
  }
}
