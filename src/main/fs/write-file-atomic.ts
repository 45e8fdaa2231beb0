import { randomBytes } from "node:crypto";
import {
  closeSync,
  fchmodSync,
  fstatSync,
  fsyncSync,
  mkdirSync,
  openSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import { basename, dirname, join } from "node:path";
import { renamePatientlySync } from "./rename-patiently";

/** Replaces the whole file or leaves it as it was, also when the power fails half-way. */
export function writeFileAtomicSync(path: string, data: string | Uint8Array, mode: number): void {
  const folder = dirname(path);
  mkdirSync(folder, { recursive: true });

  const temporary = join(folder, `.${basename(path)}.${randomBytes(8).toString("hex")}.tmp`);
  const file = openSync(temporary, "wx", mode);
  try {
    try {
      // An unusual creation mask could lock the owner out of the file.
      fchmodSync(file, fstatSync(file).mode | (mode & 0o700));
      writeFileSync(file, data);
      fsyncSync(file);
    } finally {
      closeSync(file);
    }
    renamePatientlySync(temporary, path);
  } catch (cause) {
    removeQuietly(temporary);
    throw cause;
  }

  flushFolder(folder);
}

function removeQuietly(path: string): void {
  try {
    rmSync(path, { force: true });
  } catch {
    // The failure that led here is the one to report.
  }
}

/** Makes the rename itself last. */
function flushFolder(folder: string): void {
  try {
    const handle = openSync(folder, "r");
    try {
      fsyncSync(handle);
    } finally {
      closeSync(handle);
    }
  } catch {
    // Some systems cannot flush a folder, and the file is in place by now.
  }
}
