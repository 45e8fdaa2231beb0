import { lstat, rm } from "node:fs/promises";
import { isNotThere } from "../fs/is-not-there";
import { type Difference, isLinkToRepository } from "./differences";
import { isBehindLink } from "./kind-at";
import type { Repository } from "./repository";

/**
 * Puts the folder's files back to a version that git has begun to leave. On a file that another program
 * holds, or on a full disk, it stops between the two. `index` is one of the first version.
 */
export async function putBackHalfMoved(
  repo: Repository,
  all: readonly Difference[],
  { index, since }: { index: string; since: number },
): Promise<void> {
  const differences = all.filter(
    ({ before, after }) => !isLinkToRepository(before) && !isLinkToRepository(after),
  );
  for (const { path, before } of differences) {
    // Where git has not yet put a folder in the place of a link, the file is another folder's.
    if (before !== null || isBehindLink(repo, path)) continue;
    const place = repo.placeOf(path);
    if (await isFileSince(place, since)) await rm(place);
  }
  const kept = differences.filter(({ before }) => before !== null);
  const putBack = () =>
    repo.listing(["checkout-index", "--force", "-z", "--stdin"], {
      input: kept.map(({ path }) => `${path}\0`).join(""),
      env: { GIT_INDEX_FILE: index },
    });
  // On a full disk some find their room only once the others have their old size again.
  await putBack().catch(putBack);
}

/** What was there before git came is somebody's own. */
async function isFileSince(place: Buffer, since: number): Promise<boolean> {
  try {
    const found = await lstat(place);
    return !found.isDirectory() && found.ctimeMs >= since;
  } catch (cause) {
    if (isNotThere(cause)) return false;
    throw cause;
  }
}
