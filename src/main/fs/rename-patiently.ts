import { renameSync } from "node:fs";
import { rename } from "node:fs/promises";
import { setTimeout as wait } from "node:timers/promises";
import { hasErrorCode } from "../error-code";

/** What Windows says while another program holds the file, or one in the folder. */
const HELD = ["EPERM", "EACCES", "EBUSY"];
const MOST_TRIES = 10;
/** While everything else stands still. */
const MOST_TRIES_SYNC = 4;
const PAUSE_MS = 100;

const REAL = { platform: process.platform as string, rename };

/** Renames what was just written, into which a virus scanner on Windows may still be looking. */
export async function renamePatiently(from: string, to: string, system = REAL): Promise<void> {
  for (let tries = 1; ; tries++) {
    try {
      return await system.rename(from, to);
    } catch (cause) {
      if (!isHeld(cause, system.platform) || tries === MOST_TRIES) throw cause;
      await wait(tries * PAUSE_MS);
    }
  }
}

/** For what has to be there when the next line runs. */
export function renamePatientlySync(from: string, to: string): void {
  for (let tries = 1; ; tries++) {
    try {
      renameSync(from, to);
      return;
    } catch (cause) {
      if (!isHeld(cause, process.platform) || tries === MOST_TRIES_SYNC) throw cause;
      Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, tries * PAUSE_MS);
    }
  }
}

function isHeld(cause: unknown, platform: string): boolean {
  return platform === "win32" && hasErrorCode(cause, HELD);
}
