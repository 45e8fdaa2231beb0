import { copyFile, readFile, stat, utimes } from "node:fs/promises";
import { join } from "node:path";
import { ifThere } from "../fs/if-there";
import { changedByGit, filesNotComingBack, leaveBytesAlone } from "./leave-bytes-alone";
import { branchIn } from "./reference-name";
import type { Repository } from "./repository";

export const indexOf = ({ gitDir }: Repository) => join(gitDir, "index");
/** Newer gits may keep all references in tables, of which this is the list. */
export const tablesOf = ({ commonDir }: Pick<Repository, "commonDir">) =>
  join(commonDir, "reftable", "tables.list");

/** Changes whenever git, by whoever's hand, writes its index, adds a version or moves to another branch. */
export async function stateOfGit(repo: Repository): Promise<string> {
  const head = await readFile(join(repo.gitDir, "HEAD"), "utf8");
  const branch = branchIn(head);
  // A branch without a file of its own gets one with its next version.
  const tip = branch && (await ifThere(readFile(join(repo.commonDir, branch), "utf8")));
  const tables = await ifThere(readFile(tablesOf(repo), "utf8"));
  const index = await ifThere(stat(indexOf(repo), { bigint: true }));
  return [head, tip, tables, index?.mtimeNs, index?.size, index?.ino].join(" ");
}

export async function copyIndex(from: string, to: string): Promise<void> {
  const { mtimeMs } = await stat(from);
  await copyFile(from, to);
  // Git looks again into files that changed after the index did, so a copy must not seem newer.
  const writtenAt = new Date(Math.floor(mtimeMs));
  await utimes(to, writtenAt, writtenAt);
}

/** What an index has at a path, as "mode id"; null takes the path out. */
type IndexEntry = { path: string; entry: string | null };

export async function setEntries(
  repo: Repository,
  index: string,
  entries: readonly IndexEntry[],
): Promise<void> {
  if (entries.length === 0) return;
  // A file must have gone before a folder can take its place.
  const inOrder = [...entries].sort((a, b) => Number(a.entry !== null) - Number(b.entry !== null));
  const input = inOrder
    .map(({ path, entry }) => `${entry ?? `0 ${repo.noId}`}\t${path}\0`)
    .join("");
  await repo.listing(["update-index", "-z", "--index-info"], { index, input });
}

/** Null stands for no version yet. */
export async function treeOf(repo: Repository, version: string | null): Promise<string> {
  return version ? repo.git(["rev-parse", `${version}^{tree}`]) : repo.emptyTree;
}

export async function writeTree(repo: Repository, index: string): Promise<string> {
  return repo.git(["write-tree"], { index });
}

/**
 * Takes files into an index as they are in the folder, byte for byte, also those that git is told to
 * ignore. Gives those that git can't take in so, such as one named "git~1". It passes over files
 * that some git has `lookedInto` before, which then can be in the index otherwise than this one would have
 * taken them.
 */
export async function addFiles(
  repo: Repository,
  index: string,
  paths: readonly string[],
  lookedInto: ReadonlySet<string> = new Set(paths),
): Promise<string[]> {
  const [notTaken, changed] = await Promise.all([
    addAsGitDoes(repo, index, paths),
    changedByGit(repo, index, paths),
  ]);
  const doubtful = paths.filter((path) => lookedInto.has(path) || changed.has(path));
  const others = await filesNotComingBack(repo, index, doubtful);
  if (others.length === 0) return notTaken;
  if (!(await leaveBytesAlone(repo, others))) return [...notTaken, ...others];
  // Git would pass over files that it has just looked into.
  await setEntries(
    repo,
    index,
    others.map((path) => ({ path, entry: null })),
  );
  return [...notTaken, ...(await addAsGitDoes(repo, index, others))];
}

async function addAsGitDoes(
  repo: Repository,
  index: string,
  paths: readonly string[],
): Promise<string[]> {
  if (paths.length === 0) return [];
  const input = paths.map((path) => `${path}\0`).join("");
  const args = ["update-index", "--verbose", "--add", "--remove", "--replace", "-z", "--stdin"];
  const taken = await repo.listing(args, { index, input });
  let at = 0;
  return paths.filter((path) => {
    // A name can hold a line break, but git keeps to their order.
    const line = `add '${path}'\n`;
    if (!taken.startsWith(line, at)) return true;
    at += line.length;
    return false;
  });
}
