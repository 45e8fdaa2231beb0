import {
  vaultDisconnectChannel,
  vaultResetChannel,
  vaultStatusChannel,
} from "../../../shared/contract/accounts";
import { done } from "../../../shared/contract/answers";
import { t } from "../../../shared/texts/lookup";
import type { Registry } from "../ipc/registry";
import { railwayVaultKeyFor, type Vault } from "./vault";

export function registerAccounts(registry: Registry, vault: Vault): void {
  registry.register(vaultStatusChannel, ({ projectId }) => vault.list(projectId));
  registry.register(vaultDisconnectChannel, async ({ provider, projectId }) => {
    if (provider === "github") await vault.remove("github");
    else if (projectId !== null) await vault.remove(railwayVaultKeyFor(projectId));
    else throw new Error(t("main.ipc.railwayWhichProject"));
    return done;
  });
  registry.register(vaultResetChannel, async () => {
    await vault.reset();
    return done;
  });
}
