import type { MergeConflict, VersionTitle } from "../../../shared/contract/team";
import { currentSafeCopy } from "../history/current-safe-copy";
import type { Difference } from "../history/differences";
import { toText } from "../history/file-name";
import { indexOf, setEntries } from "../history/git-index";
import { isMerging } from "../history/is-merging";
import { kindAt } from "../history/kind-at";
import type { HeldRepository, Repository } from "../history/repository";
import { shownTitle } from "../history/shown-title";
import { spareRepositories } from "../history/spare-repositories";
import { STOP_KEEPING_TITLE } from "../history/stop-tracking";
import { mergeTitle } from "./merge-title";

const MOST_SIDE_VERSIONS = 20;

/** What a merge's own title says was merged, as git and as Korvel put it. */
const NAMED_IN_TITLE = [
  /^Merge (?:remote-tracking )?branch '([^']+)'/,
  /^Merge (\S+) into /,
  /^Merge the team's work on (.+)$/,
];

export async function unmergedFiles(repo: Repository): Promise<string[]> {
  const args = ["diff", "--no-relative", "--name-only", "-z", "--diff-filter=U"];
  return (await repo.listing(args)).split("\0").filter(Boolean).map(toText);
}

/** Null when no merge is going on. */
export async function readConflict(repo: Repository): Promise<MergeConflict | null> {
  if (!isMerging(repo)) return null;
  const others = ["--invert-grep", `--grep=^${STOP_KEEPING_TITLE}`];
  const newest = ["log", "-1", ...others, "--no-show-signature", "--format=%an", "MERGE_HEAD"];
  return {
    files: await unmergedFiles(repo),
    into: (await currentSafeCopy(repo)) ?? "",
    from: await incomingBranch(repo),
    person: await repo.git([...newest, "--"]),
  };
}

/** The branch that is being brought in, as far as anything tells. */
async function incomingBranch(repo: Repository): Promise<string> {
  for (const [place, depth] of [
    ["refs/remotes/origin", 3],
    ["refs/heads", 2],
  ]) {
    const format = `--format=%(symref)%00%(refname:lstrip=${depth})`;
    const refs = await repo.git(["for-each-ref", format, "--points-at", "MERGE_HEAD", `${place}`]);
    // The other name of a branch, such as origin's HEAD, has a target before it.
    const [name] = refs.split("\n").flatMap((line) => /^\0(.+)$/.exec(line)?.[1] ?? []);
    if (name) return name;
  }
  const title = await mergeTitle(repo);
  const named = NAMED_IN_TITLE.map((words) => words.exec(title)?.[1]).find(Boolean);
  return named?.replace(/^origin\//, "") ?? "";
}

/** The versions that are being brought in, the newest first. */
export function incoming(repo: Repository): Promise<VersionTitle[]> {
  return versionsOfSide(repo, "HEAD..MERGE_HEAD");
}

/** The versions of this branch that the other side lacks. */
export function yours(repo: Repository): Promise<VersionTitle[]> {
  return versionsOfSide(repo, "MERGE_HEAD..HEAD");
}

async function versionsOfSide(repo: Repository, range: string): Promise<VersionTitle[]> {
  if (!isMerging(repo)) return [];
  const most = `--max-count=${MOST_SIDE_VERSIONS}`;
  const args = ["log", "--no-show-signature", most, "--format=%s%x1f%an", range, "--"];
  return (await repo.git(args))
    .split("\n")
    .filter(Boolean)
    .map((line) => {
      const [title = "", author = ""] = line.split("\x1f");
      return { title: shownTitle(title), author: shownTitle(author) };
    });
}

/**
 * Puts the folder back as it was before the merge. Files that were made since stay. Tells whether
 * there was a merge.
 */
export async function abortMerge(repo: HeldRepository): Promise<boolean> {
  if (!isMerging(repo)) return false;
  await spareRepositories(repo, "HEAD", await filesToPutBack(repo));
  const made = await filesToLeave(repo);
  await setEntries(
    repo,
    indexOf(repo),
    made.map((path) => ({ path, entry: null })),
  );
  await repo.git(["merge", "--abort"]);
  return true;
}

/** What the version before the merge has otherwise than the folder. */
async function filesToPutBack(repo: Repository): Promise<Difference[]> {
  const args = ["diff-index", "--raw", "-z", "--no-renames", "--diff-filter=a", "HEAD"];
  const changed = (await repo.listing(args)).matchAll(/:(\d+) \d+ (\w+) \w+ \w\0([^\0]+)\0/g);
  return Array.from(changed, ([, mode, id, path = ""]) => ({
    path,
    before: null,
    after: `${mode} ${id}`,
  }));
}

/**
 * Files of neither side: git was told of them while the conflict was being solved, and would delete them.
 * Where a folder has taken the place of one that came in, git would refuse to go on.
 */
async function filesToLeave(repo: Repository): Promise<string[]> {
  const addedTo = async (side: string) => {
    const added = ["diff", "--cached", "--no-relative", "--no-renames", "--diff-filter=A"];
    return (await repo.listing([...added, "--name-only", "-z", side])).split("\0").filter(Boolean);
  };
  const [ours, theirs] = await Promise.all([addedTo("HEAD"), addedTo("MERGE_HEAD")]);
  const notTheirs = new Set(theirs);
  return ours.filter((path) => notTheirs.has(path) || kindAt(repo, path)?.isDirectory());
}
