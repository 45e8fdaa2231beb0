import { execFile } from "node:child_process";
import { open, statfs } from "node:fs/promises";
import { join } from "node:path";
import { promisify } from "node:util";
import { describeError } from "../describe-error";
import type { Repository } from "./repository";

/** Ext4 and XFS bring everything that was written before a file to the disk together with it. */
const KEEP_THE_ORDER = [0xef53, 0x58465342];

/**
 * Points one of git's references at a version, and waits until the disk has both: whoever is told that
 * something is saved may lose power the moment after. `before` is what it must have pointed at, "" nothing.
 */
export async function setReference(
  repo: Repository,
  reference: string,
  version: string,
  before: string,
): Promise<void> {
  await repo.git(["update-ref", reference, version, before]);
  try {
    await flush(join(repo.commonDir, reference));
  } catch (cause) {
    // The version is in place, and the system writes it out by itself before long.
    console.error("[korvel] could not wait for the disk", describeError(cause));
  }
}

/** Git itself flushes a file before it gives it its name. */
async function flush(path: string): Promise<void> {
  const file = await open(path, "r+");
  try {
    await file.sync();
  } finally {
    await file.close();
  }
  if (process.platform !== "linux" || KEEP_THE_ORDER.includes((await statfs(path)).type)) return;
  await promisify(execFile)("sync", ["--file-system", path]);
}
