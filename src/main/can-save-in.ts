import {
  chmodSync,
  closeSync,
  existsSync,
  mkdirSync,
  openSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import { join } from "node:path";

/** At its first start the browser needs room for a profile, and later for little more than a page. */
const FIRST_BYTES = 4_000_000;
const LATER_BYTES = 8000;

/** Whether Korvel can keep anything in its own folder. The only sure way to know is to try. */
export function canSaveIn(folder: string): boolean {
  const path = join(folder, "attempt");
  try {
    mkdirSync(folder, { recursive: true, mode: 0o700 });
    keepToOwner(folder);
    const isFirst = !existsSync(join(folder, "window"));
    const file = openSync(path, "w");
    try {
      // Nothing stays behind, however the rest goes.
      rmSync(path);
      writeFileSync(file, Buffer.alloc(isFirst ? FIRST_BYTES : LATER_BYTES));
    } finally {
      closeSync(file);
    }
    return true;
  } catch {
    return false;
  }
}

/** What Korvel notes down names the files of closed projects. */
function keepToOwner(folder: string): void {
  try {
    chmodSync(folder, 0o700);
  } catch {
    // A disk that knows no rights has none to take away.
  }
}
