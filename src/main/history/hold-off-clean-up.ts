import { readFile, rm, stat, writeFile } from "node:fs/promises";
import { hostname } from "node:os";
import { join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { hasErrorCode } from "../error-code";
import { ifThere } from "../fs/if-there";
import type { Repository } from "./repository";

/** After this it is the kind that only packs, in a big repository, and deletes nothing new. */
const PATIENCE_MS = 30_000;

/**
 * Runs work that writes into git what no branch points to yet: a clean-up in the same moment could
 * delete it, and leave a version without its files. Git begins none while this file names a process.
 */
export async function holdOffCleanUp<Result>(
  { commonDir }: Repository,
  work: () => Promise<Result>,
): Promise<Result> {
  const mark = join(commonDir, "gc.pid");
  const isHeld = await take(mark);
  try {
    return await work();
  } finally {
    if (isHeld) await rm(mark, { force: true });
  }
}

async function take(mark: string): Promise<boolean> {
  while (true) {
    try {
      await writeFile(mark, `${process.pid} ${hostname()}`, { flag: "wx" });
      return true;
    } catch (cause) {
      if (!hasErrorCode(cause, ["EEXIST"])) throw cause;
    }
    const [holder, found] = await Promise.all([
      ifThere(readFile(mark, "utf8")),
      ifThere(stat(mark)),
    ]);
    if (holder !== null && !isRunning(Number.parseInt(holder, 10))) await rm(mark, { force: true });
    else if (found && Math.abs(Date.now() - found.mtimeMs) > PATIENCE_MS) return false;
    else await wait(20);
  }
}

function isRunning(pid: number): boolean {
  try {
    return process.kill(pid, 0);
  } catch (cause) {
    return hasErrorCode(cause, ["EPERM"]);
  }
}
