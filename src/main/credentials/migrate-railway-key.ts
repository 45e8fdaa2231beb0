import type { ProjectStore } from "../projects/project-store";
import { railwayVaultKeyFor, type Vault } from "./vault";

const ACCOUNT_KEY = "railway";

/**
 * Moves the one Railway token that an earlier release kept for the whole account to the projects
 * that use Railway. The old key goes last, so that a move that failed half-way runs again.
 */
export async function migrateRailwayVaultKey(
  vault: Vault,
  projectStore: ProjectStore,
): Promise<void> {
  if (!(await vault.has(ACCOUNT_KEY))) return;

  const token = await vault.get(ACCOUNT_KEY);
  if (token !== null) {
    for (const { id, railwayProject } of await projectStore.list()) {
      const key = railwayVaultKeyFor(id);
      // By the second run the owner may have given the project a newer token.
      if (railwayProject && (await vault.get(key)) === null) await vault.set(key, token);
    }
  }
  await vault.remove(ACCOUNT_KEY);
}
