import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import type { BeforeRailwayKeyGoes } from "./before-railway-key-goes";
import { railwayVaultKeyFor, type Vault } from "./vault";

type Needs = { vault: Vault; beforeRailwayKeyGoes: BeforeRailwayKeyGoes };
export type RailwayKeys = ReturnType<typeof createRailwayKeys>;

/** The key with which each project reaches Railway. */
export function createRailwayKeys({ vault, beforeRailwayKeyGoes }: Needs) {
  /** Fails with the way to one when there is none. */
  async function get(projectId: string, options?: { askAgain: boolean }): Promise<string> {
    const key = await vault.get(railwayVaultKeyFor(projectId), options);
    if (key) return key;
    throw hintError(t("main.railway.connectFirst"));
  }

  /** Nobody who has refused to unlock the keys is asked anew, unless for something that they want. */
  async function has(projectId: string, askAgain = false): Promise<boolean> {
    const accounts = await vault.list(projectId, askAgain);
    const railway = accounts.find(({ provider }) => provider === "railway");
    if (railway) return railway.connected;
    throw hintError(t("main.vault.locked"));
  }

  async function forgetRailwayKeyFor(projectId: string): Promise<void> {
    await beforeRailwayKeyGoes(projectId);
    await vault.remove(railwayVaultKeyFor(projectId));
  }

  return { get, has, forgetRailwayKeyFor };
}
