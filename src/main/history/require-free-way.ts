import type { Difference } from "./differences";
import type { Repository } from "./repository";
import { requireRoom } from "./require-room";
import { spareRepositories } from "./spare-repositories";

/**
 * Refuses what git itself would begin, and lose something by it. To be asked before other files come
 * into the folder. `from` is the version that git is on.
 */
export async function requireFreeWay(
  repo: Repository,
  from: string,
  differences: readonly Difference[],
): Promise<void> {
  await spareRepositories(repo, from, differences);
  await requireRoom(repo, differences);
}
