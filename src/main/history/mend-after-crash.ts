import { readFile, rm, stat } from "node:fs/promises";
import { uptime } from "node:os";
import { join } from "node:path";
import { isNotThere } from "../fs/is-not-there";
import { writeFileAtomicSync } from "../fs/write-file-atomic";

type Git = {
  gitDir: string;
  commonDir: string;
  /** Whether git still has a version. */
  has: (version: string) => Promise<boolean>;
};

/** Puts right what a power failure can leave, with which git would refuse to go on. */
export async function mendAfterCrash(git: Git): Promise<void> {
  await removeOldLock(join(git.gitDir, "index.lock"));
  await refillBranch(git);
}

/** No git that runs can have made it. */
async function removeOldLock(lock: string): Promise<void> {
  const found = await orNull(stat(lock));
  const startedAt = Date.now() - uptime() * 1000;
  if (found?.isFile() && found.mtimeMs < startedAt) await rm(lock, { force: true });
}

/** Of a file that was just written only the name may have reached the disk. Git's log tells what was in it. */
async function refillBranch({ gitDir, commonDir, has }: Git): Promise<void> {
  const head = await orNull(readFile(join(gitDir, "HEAD"), "utf8"));
  const [, branch] = /^ref: (refs\/heads\/.+)$/m.exec(head ?? "") ?? [];
  if (!branch) return;
  const file = join(commonDir, branch);
  const content = await orNull(readFile(file, "utf8"));
  if (content === null || /[^\0\s]/.test(content)) return;

  const log = (await orNull(readFile(join(commonDir, "logs", branch), "utf8"))) ?? "";
  const versions = Array.from(log.matchAll(/^\w+ (\w{40,}) /gm), ([, version = ""]) => version);
  for (const version of versions.reverse()) {
    if (await has(version)) return writeFileAtomicSync(file, `${version}\n`, 0o644);
  }
  // Git may have an older entry elsewhere.
  await rm(file, { force: true });
}

async function orNull<Found>(found: Promise<Found>): Promise<Found | null> {
  try {
    return await found;
  } catch (cause) {
    if (isNotThere(cause)) return null;
    throw cause;
  }
}
