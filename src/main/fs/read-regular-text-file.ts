import { constants } from "node:fs";
import { type FileHandle, lstat } from "node:fs/promises";
import { hasErrorCode } from "../error-code";
import { isNotThere } from "./is-not-there";
import { openNoFollow } from "./open-no-follow";

export const MOST_BYTES_READ = 1024 * 1024;
const PIECE_BYTES = 64 * 1024;

const SENTENCES = {
  ETOOBIG: "is too big for Korvel to read.",
  ENOTREGULAR: "is not an ordinary file, so Korvel did not read it.",
};

export class NotReadableError extends Error {
  override name = "NotReadableError";

  constructor(
    readonly path: string,
    readonly code: keyof typeof SENTENCES,
  ) {
    super(`${path} ${SENTENCES[code]}`);
  }
}

/**
 * The text of an ordinary file of bounded size, never read through a link; null when no file is
 * there. What a project's folder holds may have become a link, a pipe or something huge.
 */
export async function readRegularTextFile(
  path: string,
  most = MOST_BYTES_READ,
): Promise<string | null> {
  try {
    const found = await lstat(path);
    if (found.isDirectory()) return null;
    refuseUnlessReadable(path, found, most);

    const file = await open(path);
    try {
      refuseUnlessReadable(path, await file.stat(), most);
      return await readText(path, file, most);
    } finally {
      await file.close();
    }
  } catch (cause) {
    if (isNotThere(cause)) return null;
    throw cause;
  }
}

async function open(path: string): Promise<FileHandle> {
  try {
    // A pipe that took the file's place a moment ago would block an ordinary open for good.
    return await openNoFollow(path, constants.O_RDONLY | (constants.O_NONBLOCK ?? 0));
  } catch (cause) {
    if (hasErrorCode(cause, ["ELOOP", "EMLINK"])) throw new NotReadableError(path, "ENOTREGULAR");
    throw cause;
  }
}

export function refuseUnlessReadable(
  path: string,
  found: { isFile: () => boolean; size: number },
  most: number,
): void {
  if (!found.isFile()) throw new NotReadableError(path, "ENOTREGULAR");
  if (found.size > most) throw new NotReadableError(path, "ETOOBIG");
}

async function readText(path: string, file: FileHandle, most: number): Promise<string> {
  const pieces: Buffer[] = [];
  let length = 0;
  while (true) {
    const { bytesRead, buffer } = await file.read(
      Buffer.alloc(PIECE_BYTES),
      0,
      PIECE_BYTES,
      length,
    );
    if (bytesRead === 0) return Buffer.concat(pieces).toString("utf8");

    length += bytesRead;
    // The file can grow while it is read.
    if (length > most) throw new NotReadableError(path, "ETOOBIG");
    pieces.push(buffer.subarray(0, bytesRead));
  }
}
