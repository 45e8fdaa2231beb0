import { execFile } from "node:child_process";
import { existsSync } from "node:fs";
import { open, readFile, statfs } from "node:fs/promises";
import { dirname, join } from "node:path";
import { promisify } from "node:util";
import { describeError } from "../describe-error";
import { tablesOf } from "./git-index";
import type { Repository } from "./repository";

/** A disk that something else keeps busy can take minutes, and one on a network for ever. */
const MOST_WAIT_MS = 10_000;
/** Ext4 and XFS bring everything that was written before a file to the disk together with it. */
const KEEP_THE_ORDER = [0xef53, 0x58465342];

/**
 * Waits until the disk has one of git's references and the version that it points at: whoever is told
 * that something is saved may lose power the moment after.
 */
export async function waitForDisk(repo: Repository, reference: string): Promise<void> {
  let timer: NodeJS.Timeout | undefined;
  const isLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error("It takes too long.")), MOST_WAIT_MS);
  });
  try {
    await Promise.race([flushReference(repo, reference), isLate]);
  } catch (cause) {
    // The version is in place, and the system writes it out by itself before long.
    console.error("[korvel] could not wait for the disk", describeError(cause));
  } finally {
    clearTimeout(timer);
  }
}

async function flushReference(repo: Repository, reference: string): Promise<void> {
  const list = tablesOf(repo);
  if (!existsSync(list)) return flush(join(repo.commonDir, reference));
  // The newest table holds the reference.
  const newest = (await readFile(list, "utf8")).trim().split("\n").at(-1) ?? "";
  await flush(join(dirname(list), newest));
  await flush(list);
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
