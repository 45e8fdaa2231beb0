/*
 * Reads a small file in one blocking go, and gives null for a folder or where nothing is.
 */
import { closeSync, constants, fstatSync, lstatSync, openSync, readSync } from "node:fs";
import { isNotThere } from "./is-not-there";
import { MOST_BYTES_READ, refuseUnlessReadable } from "./read-regular-text-file";

const { O_RDONLY, O_NONBLOCK = 0, O_NOFOLLOW = 0 } = constants;

/** As `readRegularTextFile`, for hundreds of small files: waiting for each takes longer than reading it. */
export function readRegularTextFileSync(path: string, most = MOST_BYTES_READ): string | null {
  try {
    const found = lstatSync(path);
    if (found.isDirectory()) return null;
    refuseUnlessReadable(path, found, most);

    // Between the look and this line a pipe may have taken the place, and O_NONBLOCK keeps the
    // open from waiting for its writer.
    const file = openSync(path, O_RDONLY | O_NONBLOCK | O_NOFOLLOW);
    try {
      const opened = fstatSync(file);
      refuseUnlessReadable(path, opened, most);
      const text = Buffer.allocUnsafe(opened.size);
      // Decodes just the bytes that were read, since the rest of the unsafe buffer holds old
      // memory.
      return text.toString("utf8", 0, readSync(file, text));
    } finally {
      closeSync(file);
    }
  } catch (cause) {
    if (isNotThere(cause)) return null;
    throw cause;
  }
}
