import type { Repository } from "./repository";

/** The branch that git is on; null when it is on none. */
export async function currentSafeCopy(repo: Repository): Promise<string | null> {
  return (await repo.git(["branch", "--show-current"])) || null;
}
