import { lstat, rm } from "node:fs/promises";
import { ifThere } from "../fs/if-there";
import { isNotThere } from "../fs/is-not-there";
import { differencesBetween, isLinkToRepository } from "./differences";
import { foldersOf } from "./file-name";
import type { Repository } from "./repository";

/**
 * Puts the folder's files back to a version that git has begun to leave. On a file that another program
 * holds, or on a full disk, it stops between the two. `index` is one of the first version.
 */
export async function putBackHalfMoved(
  repo: Repository,
  { index, from, to, since }: { index: string; from: string; to: string; since: number },
): Promise<void> {
  const all = await differencesBetween(repo, from, to);
  const differences = all.filter(
    ({ before, after }) => !isLinkToRepository(before) && !isLinkToRepository(after),
  );
  for (const { path, before } of differences) {
    if (before !== null || (await isBehindLink(repo, path))) continue;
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

/** Where git has not yet put a folder in the place of a link, the file is another folder's. */
async function isBehindLink(repo: Repository, path: string): Promise<boolean> {
  const folders = foldersOf(path).map((folder) => ifThere(lstat(repo.placeOf(folder))));
  return (await Promise.all(folders)).some((found) => found?.isSymbolicLink());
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
