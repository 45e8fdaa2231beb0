import { rename } from "node:fs/promises";
import { setTimeout as wait } from "node:timers/promises";
import { hasErrorCode } from "../error-code";

/** What Windows says while another program holds the file, or one in the folder. */
const HELD = ["EPERM", "EACCES", "EBUSY"];
const MOST_TRIES = 10;

const REAL = { platform: process.platform as string, rename };

/** Renames what was just written, into which a virus scanner on Windows may still be looking. */
export async function renamePatiently(from: string, to: string, system = REAL): Promise<void> {
  for (let tries = 1; ; tries++) {
    try {
      return await system.rename(from, to);
    } catch (cause) {
      const isHeld = system.platform === "win32" && hasErrorCode(cause, HELD);
      if (!isHeld || tries === MOST_TRIES) throw cause;
      await wait(tries * 100);
    }
  }
}
