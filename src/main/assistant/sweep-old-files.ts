import { lstat, readdir, unlink } from "node:fs/promises";
import { join } from "node:path";

const KEEP_FOR_MS = 60 * 60 * 1000;

/** Leaves links and folders, which neither Korvel nor its command makes there. */
export async function sweepOldFiles(folder: string): Promise<void> {
  for (const name of await readdir(folder).catch(() => [])) {
    const path = join(folder, name);
    try {
      const found = await lstat(path);
      if (found.isFile() && Date.now() - found.mtimeMs > KEEP_FOR_MS) await unlink(path);
    } catch {
      // Gone by now, or another account's. The next opening looks again.
    }
  }
}
