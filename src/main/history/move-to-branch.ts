import { commitTree, whoseNameGoesOnIt } from "./commit-tree";
import { differencesBetween } from "./differences";
import { ifAny } from "./git-failures";
import { indexOf } from "./git-index";
import { TOOLS_FOLDERS } from "./left-out";
import { putBackIgnored } from "./put-back-ignored";
import type { HeldRepository, Repository } from "./repository";
import { requireRoom } from "./require-room";
import { STOP_KEEPING_TOOLS, stopTracking } from "./stop-tracking";
import { putFiles } from "./switch-files";

/**
 * Moves git onto a branch, which begins with a version when that is given. Some branches hold Korvel's
 * own folder: git would write over today's on the way there, and delete it on the way back. So they
 * first get a version without it.
 */
export async function moveToBranch(
  repo: HeldRepository,
  name: string,
  beginsWith?: string,
): Promise<void> {
  const tracked = await repo.listing(["ls-files", "-z", "--", ...TOOLS_FOLDERS]);
  if (tracked !== "") await stopTracking(repo, TOOLS_FOLDERS, STOP_KEEPING_TOOLS);

  const branch = `refs/heads/${name}`;
  const version = await versionWithoutTools(repo, beginsWith ?? branch);
  if (version && !beginsWith) await repo.git(["update-ref", branch, version]);
  const target = beginsWith ? ["--no-track", "-c", name, version ?? beginsWith] : [name];
  const before = await ifAny(repo.git(["rev-parse", "--verify", "--quiet", "HEAD"]));
  const after = version ?? beginsWith ?? branch;
  await requireRoom(repo, await differencesBetween(repo, before ?? repo.emptyTree, after));
  await putFiles(repo, indexOf(repo), "main.keeping.ignoredInTheWay", (guard) =>
    repo.listing(["switch", "--quiet", guard, ...target]),
  );
  if (before) await putBackIgnored(repo, before, "HEAD");
}

/** Null where a version holds none of them. */
async function versionWithoutTools(repo: Repository, version: string): Promise<string | null> {
  const entries = (await repo.listing(["ls-tree", "-z", version])).split("\0").filter(Boolean);
  const others = entries.filter(
    (entry) => !TOOLS_FOLDERS.includes(entry.slice(entry.indexOf("\t") + 1)),
  );
  if (others.length === entries.length) return null;

  const input = others.map((entry) => `${entry}\0`).join("");
  return commitTree(repo, {
    tree: (await repo.listing(["mktree", "-z"], { input })).trim(),
    parent: await repo.git(["rev-parse", version]),
    paragraphs: [STOP_KEEPING_TOOLS, "Saved-by: korvel"],
    env: await whoseNameGoesOnIt(repo),
  });
}
