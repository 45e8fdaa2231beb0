import { join } from "node:path";
import { setTimeout as pause } from "node:timers/promises";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import { describeError } from "../describe-error";
import type { ProjectStore } from "../projects/project-store";
import { registerAccounts } from "./channels";
import { migrateRailwayVaultKey } from "./migrate-railway-key";
import { createVault } from "./vault";

/** The desktop may first ask the owner for the password that opens the vault. */
const MOST_MOVING_KEY_MS = 1000;

export function createAccountsArea(shell: Shell, projectStore: ProjectStore): Area {
  const vault = createVault({
    filePath: join(shell.app.folders.userData, "credentials.bin"),
    safeStorage: shell.safeStorage,
  });

  /** The window opens also when the vault cannot be read: it holds the way out. */
  async function start(): Promise<void> {
    const keyIsMoved = migrateRailwayVaultKey(vault, projectStore).catch((error) => {
      console.error("[korvel] could not move the old Railway key", describeError(error));
    });
    await Promise.race([keyIsMoved, pause(MOST_MOVING_KEY_MS)]);
  }

  return { start, channels: (registry) => registerAccounts(registry, vault) };
}
