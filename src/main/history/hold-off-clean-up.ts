import { readFile, rm, writeFile } from "node:fs/promises";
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
  for (const until = performance.now() + PATIENCE_MS; performance.now() < until; await wait(20)) {
    try {
      await writeFile(mark, `${process.pid} ${hostname()}`, { flag: "wx" });
      return true;
    } catch (cause) {
      if (!hasErrorCode(cause, ["EEXIST"])) throw cause;
    }
    const holder = await ifThere(readFile(mark, "utf8"));
    if (holder !== null && !isRunning(Number.parseInt(holder, 10))) await rm(mark, { force: true });
  }
  return false;
}

function isRunning(pid: number): boolean {
  try {
    return process.kill(pid, 0);
  } catch (cause) {
    return hasErrorCode(cause, ["EPERM"]);
  }
}
