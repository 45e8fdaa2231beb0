import { clearReferences } from "./clear-references";
import { ifAny } from "./git-failures";
import type { Repository } from "./repository";

const VERSIONS_BETWEEN = 50;

/**
 * Has git pack its files when there are many, which it does by itself only after commits of its own.
 * Nobody need wait for it.
 */
export async function packNowAndThen(repo: Repository): Promise<void> {
  if (repo.memory.added++ % VERSIONS_BETWEEN !== 0) return;
  try {
    await clearReferences(repo);
    // Also off where packing would start a program that the repository names.
    const isWanted = ifAny(repo.git(["config", "--type=bool", "--get", "maintenance.auto"]));
    if ((await isWanted) !== "false") await repo.git(["gc", "--auto", "--quiet"]);
  } catch {
    // Git tries again the next time.
  }
}
