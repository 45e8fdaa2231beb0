import { closeSync, fstatSync, openSync, readSync, realpathSync } from "node:fs";
import { basename } from "node:path";
import { isNotThere } from "../fs/is-not-there";

/** Ends a journal that also names a file, after the name, its length and its check sum. */
const MARK = Buffer.from("d9d505f920a163d7", "hex");
const END_BYTES = 16;
const LONGEST_NAME = 4096;

/** The file that several databases share while they are changed together. Nothing else is called so. */
const SHARED_JOURNAL = /-mj[\dA-F]{6}9[\dA-F]{2}$/;

/**
 * Whether SQLite would delete a file of the owner's on opening this database: it takes a journal that
 * came with the folder for one of a crash, and clears away what that names.
 */
export function wouldDeleteAnotherFile(database: string): boolean {
  const named = fileNamedIn(`${realpathSync(database)}-journal`);
  return named !== null && !SHARED_JOURNAL.test(basename(named));
}

function fileNamedIn(journal: string): string | null {
  let file: number;
  try {
    file = openSync(journal, "r");
  } catch (cause) {
    if (isNotThere(cause)) return null;
    throw cause;
  }
  try {
    const { size } = fstatSync(file);
    const end = Buffer.alloc(Math.min(size, LONGEST_NAME + END_BYTES));
    readSync(file, end, 0, end.length, size - end.length);
    if (!end.subarray(-MARK.length).equals(MARK)) return null;
    const length = end.readUInt32BE(end.length - END_BYTES);
    return end.toString(
      "utf8",
      Math.max(0, end.length - END_BYTES - length),
      end.length - END_BYTES,
    );
  } finally {
    closeSync(file);
  }
}
