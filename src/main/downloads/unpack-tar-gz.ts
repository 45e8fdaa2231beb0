import {
  closeSync,
  constants,
  createReadStream,
  fsyncSync,
  mkdirSync,
  openSync,
  symlinkSync,
  writeFileSync,
} from "node:fs";
import { join } from "node:path";
import { pipeline } from "node:stream";
import { createGunzip } from "node:zlib";
import { hasErrorCode } from "../error-code";
import { isFolder } from "../fs/is-folder";
import { createTarReader, type TarEvent } from "./tar-reader";
import { TarRefusal } from "./tar-refusal";

const PIECE_BYTES = 512 * 1024;
const WRITE_NO_FOLLOW =
  constants.O_WRONLY | constants.O_CREAT | constants.O_TRUNC | constants.O_NOFOLLOW;
const IN_THE_WAY = ["EEXIST", "ELOOP", "EMLINK"];

export type Unpacking = {
  archive: string;
  folder: string;
  stripComponents?: number;
  /** Whether every file has to be on the disk in the end, also when the power fails right after it. */
  isLasting?: boolean;
};

/**
 * Unpacks into an empty folder. It waits for the disk at every step, which takes a fraction of the
 * time for thousands of small files, so it runs where nothing else has to wait.
 */
export async function unpackTarGz({
  archive,
  folder,
  isLasting = false,
  ...options
}: Unpacking): Promise<void> {
  const reader = createTarReader(options);
  const writer = createWriter(folder, isLasting);
  // What goes wrong with the first stream is told by the last.
  const pieces = pipeline(
    createReadStream(archive, { highWaterMark: PIECE_BYTES }),
    createGunzip({ chunkSize: PIECE_BYTES }),
    () => {},
  );
  try {
    for await (const piece of pieces) reader.push(piece).forEach(writer.write);
    reader.end().forEach(writer.write);
  } finally {
    writer.close();
  }
}

/** Makes what the archive holds. */
function createWriter(folder: string, isLasting: boolean) {
  const made = new Set([""]);
  let file: number | null = null;

  function write(event: TarEvent): void {
    try {
      carryOut(event);
    } catch (cause) {
      if (!hasErrorCode(cause, IN_THE_WAY)) throw cause;
      throw new TarRefusal("unsafe-path", "the archive contains an entry behind a shortcut");
    }
  }

  function carryOut(event: TarEvent): void {
    switch (event.event) {
      case "directory":
        makeFolder(event.path);
        break;
      case "symlink":
        symlinkSync(event.target, placeFor(event.path));
        break;
      case "file-start":
        file = openSync(placeFor(event.path), WRITE_NO_FOLLOW, event.mode);
        break;
      case "file-data":
        if (file !== null) writeFileSync(file, event.bytes);
        break;
      case "file-end":
        close();
        break;
      case "failed":
        throw new TarRefusal(event.reason, event.detail);
    }
  }

  function placeFor(path: string): string {
    makeFolder(parentOf(path));
    return join(folder, path);
  }

  /**
   * Level by level, and never through a link: two links that each stay inside can lead out together.
   * The disk is asked, because it may take "Bin" for "bin".
   */
  function makeFolder(path: string): void {
    if (made.has(path)) return;
    const place = placeFor(path);
    try {
      mkdirSync(place);
    } catch (cause) {
      if (!isFolder(place)) throw cause;
    }
    made.add(path);
  }

  function close(): void {
    if (file === null) return;
    if (isLasting) fsyncSync(file);
    closeSync(file);
    file = null;
  }

  return { write, close };
}

function parentOf(path: string): string {
  return path.slice(0, Math.max(0, path.lastIndexOf("/")));
}
