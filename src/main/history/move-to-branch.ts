import { currentVersion } from "./current-safe-copy";
import { differencesBetween } from "./differences";
import { indexOf } from "./git-index";
import { TOOLS_FOLDERS } from "./left-out";
import { putBackIgnored } from "./put-back-ignored";
import type { HeldRepository } from "./repository";
import { requireFreeWay } from "./require-free-way";
import { STOP_KEEPING_TITLE, stopTracking } from "./stop-tracking";
import { putFiles } from "./switch-files";
import { versionWithoutTools } from "./version-without-tools";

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
  if (tracked !== "") await stopTracking(repo, TOOLS_FOLDERS, STOP_KEEPING_TITLE);

  const branch = `refs/heads/${name}`;
  const version = await versionWithoutTools(repo, beginsWith ?? branch);
  if (version && !beginsWith) await repo.git(["update-ref", branch, version]);
  const target = beginsWith ? ["--no-track", "-c", name, version ?? beginsWith] : [name];
  const before = await currentVersion(repo);
  const after = version ?? beginsWith ?? branch;
  const from = before ?? repo.emptyTree;
  const differences = await differencesBetween(repo, from, after);
  await requireFreeWay(repo, from, differences);
  await putFiles(repo, indexOf(repo), "moving", (guard) =>
    repo.listing(["switch", "--quiet", guard, ...target]),
  );
  if (before) await putBackIgnored(repo, before, differences);
}
