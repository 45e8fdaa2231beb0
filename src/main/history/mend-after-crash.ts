import { lstatSync } from "node:fs";
import { lstat, readdir, readFile, rm } from "node:fs/promises";
import { uptime } from "node:os";
import { join } from "node:path";
import { guardedFolder } from "../fs/guarded-folder";
import { ifThere } from "../fs/if-there";
import { LOCK_PATIENCE_MS } from "./index-lock";
import { branchIn, isReferenceName } from "./reference-name";

type Git = {
  root: string;
  gitDir: string;
  commonDir: string;
  /** Whether git still has a version. */
  has: (version: string) => Promise<boolean>;
  /** Has git write its index anew, with the files of a version or none. */
  indexVersion: (version: string | null) => Promise<unknown>;
  /** Runs another command where the folder's files begin, and gives what it printed. */
  atTop: (args: string[], input?: string) => Promise<string>;
};

/**
 * Puts right what a power failure can leave, with which git would refuse to go on. Of a file that was
 * just written only the name may have reached the disk, or zeros in place of its text.
 */
export async function mendAfterCrash(git: Git): Promise<void> {
  await removeOldLock(join(git.gitDir, "index.lock"), Date.now() - LOCK_PATIENCE_MS);
  // No git that runs can have made one from before the computer's start.
  await removeOldLock(join(git.commonDir, "gc.pid"), Date.now() - uptime() * 1000);
  await removeEmptyObjects(join(git.commonDir, "objects"));
  await refillBranch(git);
  await refillIndex(git);
  await refillVersion(git);
  await endLostMerge(join(git.gitDir, "MERGE_HEAD"));
}

/** The same for what git needs to see that a folder has a history at all. */
export async function mendFirstFiles(folder: string): Promise<void> {
  const gitDir = join(folder, ".git");
  const git = guardedFolder(gitDir);
  // Git can do without its settings, but not with zeros.
  if ((await git.read("config"))?.startsWith("\0")) await git.write("config", "");
  if (isBlank(await git.read("HEAD"))) {
    await git.write("HEAD", `ref: ${await lastBranch(gitDir)}\n`);
  }
}

async function removeOldLock(lock: string, before: number): Promise<void> {
  const found = await ifThere(lstat(lock));
  if (found && found.mtimeMs < before) await rm(lock, { recursive: true, force: true });
}

/** Git would take such a file for what it is named after, and leave that out of the next version. */
async function removeEmptyObjects(objects: string): Promise<void> {
  const folders = (await readdir(objects)).filter((name) => /^[\da-f]{2}$/.test(name));
  for (const folder of folders) {
    // A git that tidies up takes emptied folders away.
    for (const name of (await ifThere(readdir(join(objects, folder)))) ?? []) {
      // Under another name a git that runs may just be writing one.
      if (!/^[\da-f]{38,}$/.test(name)) continue;
      const file = join(objects, folder, name);
      // There can be thousands, and waiting for each takes longer than looking at it.
      if (lstatSync(file, { throwIfNoEntry: false })?.size === 0) await rm(file, { force: true });
    }
  }
}

/** Git's logs tell which versions the branch had, and for a new one where it began. */
async function refillBranch({ gitDir, commonDir, has }: Git): Promise<void> {
  const head = await ifThere(readFile(join(gitDir, "HEAD"), "utf8"));
  const branch = branchIn(head ?? "");
  if (!branch) return;
  const file = join(commonDir, branch);
  const content = await ifThere(readFile(file, "utf8"));
  if (content === null || (!isBlank(content) && (await has(content.trim())))) return;

  const logs = [join(gitDir, "logs/HEAD"), join(commonDir, "logs", branch)];
  const log = (await Promise.all(logs.map((name) => ifThere(readFile(name, "utf8"))))).join("");
  const versions = Array.from(log.matchAll(/^\w+ (\w{40,}) /gm), ([, version = ""]) => version);
  for (const version of versions.reverse()) {
    if (await has(version)) return guardedFolder(commonDir).write(branch, `${version}\n`);
  }
  // Git may have an older entry elsewhere.
  if (isBlank(content)) await rm(file, { force: true });
}

/** Without it every other git in the folder fails, the assistant's too. */
async function refillIndex({ gitDir, has, indexVersion }: Git): Promise<void> {
  const index = await ifThere(readFile(join(gitDir, "index"), "latin1"));
  if (index === null || index.startsWith("DIRC")) return;
  await indexVersion((await has("HEAD")) ? "HEAD" : null);
}

/**
 * Of a file that nobody has changed since, the folder may have the only copy left. Git does not look, and
 * would put another version in its place.
 */
async function refillVersion({ root, has, atTop }: Git): Promise<void> {
  if (!(await has("HEAD"))) return;
  const find = ["rev-list", "--quiet", "--objects", "--missing=print", "HEAD^{tree}"];
  const lost = new Set((await atTop(find)).match(/\w{40,}/g));
  if (lost.size === 0) return;

  const entries = (await atTop(["ls-files", "--stage", "-z"])).split("\0");
  const paths = entries.flatMap((entry) => {
    // Of a name that begins with a quote, or goes on in another line, git would read something else.
    const [, id = "", path = ""] = /^100\d+ (\w+) 0\t([^"\n][^\n]*)$/.exec(entry) ?? [];
    const isFile = lost.has(id) && lstatSync(join(root, path), { throwIfNoEntry: false })?.isFile();
    return isFile ? [path] : [];
  });
  await atTop(["hash-object", "-w", "--stdin-paths"], paths.map((path) => `${path}\n`).join(""));
}

/** Nobody knows what was coming in. Until the merge ends nothing can be saved, and nobody could end it. */
async function endLostMerge(mergeHead: string): Promise<void> {
  if (isBlank(await ifThere(readFile(mergeHead, "utf8")))) await rm(mergeHead, { force: true });
}

/** The one that git was on. */
async function lastBranch(gitDir: string): Promise<string> {
  const log = (await ifThere(readFile(join(gitDir, "logs/HEAD"), "utf8"))) ?? "";
  const moves = log.matchAll(
    /\t(?:checkout: moving from \S+ to |Branch: renamed \S+ to refs\/heads\/)(\S+)$/gm,
  );
  const branches = (await ifThere(readdir(join(gitDir, "logs/refs/heads")))) ?? [];
  const names = [...Array.from(moves, ([, name]) => name).slice(-1), ...branches];
  return names.map((name) => `refs/heads/${name}`).find(isReferenceName) ?? "refs/heads/main";
}

function isBlank(content: string | null): boolean {
  return content !== null && !/[^\0\s]/.test(content);
}
