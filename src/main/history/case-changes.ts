import { existsSync } from "node:fs";
import { lstat } from "node:fs/promises";
import { join } from "node:path";
import type { FileStatus } from "./folder-status";
import type { Repository } from "./repository";

const GONE = { isUnstaged: true, isThere: false };

/**
 * Takes a file's old name for gone where only upper and lower case have changed. The disks of most
 * Macs and of Windows find it by either, but not those on which the app runs on the internet. Reads by
 * Korvel's own index.
 */
export async function withCaseChanges(
  repo: Repository,
  files: readonly FileStatus[],
): Promise<FileStatus[]> {
  const added = files.filter(({ kept, isStaged }) => !kept && !isStaged);
  const isBlindToCase = existsSync(join(repo.gitDir, "head"));
  if (!isBlindToCase || added.length === 0) return [...files];

  const tracked = await trackedByLowerCase(repo);
  /** What the index has at the old names. */
  const old = new Map<string, string>();
  for (const { path } of added) {
    const before = tracked.get(path.toLowerCase());
    if (before && (await areSame(repo, before.path, path))) old.set(before.path, before.entry);
  }
  const listed = files.map((file) => (old.delete(file.path) ? { ...file, ...GONE } : file));
  const others = Array.from(old, ([path, kept]) => ({
    path,
    kept,
    isStaged: false,
    ...GONE,
    isRepository: false,
    isInConflict: false,
  }));
  return [...listed, ...others];
}

async function trackedByLowerCase(repo: Repository) {
  const list = await repo.listing(["ls-files", "--stage", "-z"], { index: repo.ownIndex });
  const entries = list.matchAll(/(\d+ \w+) \d\t([^\0]+)\0/g);
  return new Map(
    Array.from(entries, ([, entry = "", path = ""]) => [path.toLowerCase(), { path, entry }]),
  );
}

async function areSame({ placeOf }: Repository, ...paths: [string, string]): Promise<boolean> {
  try {
    const [a, b] = await Promise.all(paths.map((path) => lstat(placeOf(path), { bigint: true })));
    return a?.dev === b?.dev && a?.ino === b?.ino;
  } catch {
    return false;
  }
}
