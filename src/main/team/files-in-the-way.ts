import { lstat } from "node:fs/promises";
import { isNotThere } from "../fs/is-not-there";
import type { Difference } from "../history/differences";
import { toText } from "../history/file-name";
import type { Repository } from "../history/repository";

/**
 * What stands where new files are to come, and is in no version. Git itself would write over it if it
 * is told to ignore it, unless the branch only moves up.
 */
export async function filesInTheWay(
  repo: Repository,
  comingIn: readonly Difference[],
): Promise<string[]> {
  const tracked = new Set((await repo.listing(["ls-files", "-z"])).split("\0"));
  const found = new Set<string>();
  for (const { path, after } of comingIn) {
    if (after === null || tracked.has(path)) continue;
    const place = await whatStandsAt(repo, path, tracked);
    if (place !== null) found.add(place);
  }
  return [...found];
}

/** Also a file where the path needs a folder; null when the path is free. */
async function whatStandsAt(
  repo: Repository,
  path: string,
  tracked: ReadonlySet<string>,
): Promise<string | null> {
  const names = path.split("/");
  for (const at of names.keys()) {
    const place = names.slice(0, at + 1).join("/");
    const found = await lstat(repo.placeOf(place)).catch((cause) => {
      if (isNotThere(cause)) return null;
      throw cause;
    });
    if (!found) return null;
    if (!found.isDirectory()) return tracked.has(place) ? null : place;
  }
  // A folder takes its place, and git only knows what to do with the files that it keeps.
  const pathspec = `:(literal)${toText(path)}`;
  const inside = await repo.listing(["ls-files", "-z", "--others", "--", pathspec]);
  return inside === "" ? null : path;
}
