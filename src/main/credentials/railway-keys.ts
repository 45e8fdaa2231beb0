import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { railwayVaultKeyFor, type Vault } from "./vault";

export type RailwayKeys = ReturnType<typeof createRailwayKeys>;

/** The key with which each project reaches Railway. */
export function createRailwayKeys(vault: Vault) {
  /** Fails with the way to one when there is none. */
  async function get(projectId: string): Promise<string> {
    const key = await vault.get(railwayVaultKeyFor(projectId));
    if (key) return key;
    throw hintError(t("main.railway.connectFirst"));
  }

  return {
    get,
    has: (projectId: string) => vault.has(railwayVaultKeyFor(projectId)),
    forget: (projectId: string) => vault.remove(railwayVaultKeyFor(projectId)),
  };
}
