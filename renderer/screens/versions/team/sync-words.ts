import type { SyncResult, TeamState } from "../../../../shared/contract/team";
import { listNames, t } from "../../../../shared/texts/lookup";

/** What a Sync did; null when it did not come to its end. */
export function syncDoneSays(result: SyncResult): string | null {
  if (result.kind !== "done") return null;
  const { sent, broughtIn } = result;
  const parts = [
    sent > 0 && t("screens-more.team.sent", { count: sent }),
    broughtIn > 0 && t("screens-more.team.broughtIn", { count: broughtIn }),
  ].filter((part) => part !== false);
  if (parts.length === 0) return t("screens-more.team.upToDate");
  return t("screens-more.team.synced", { parts: listNames(parts) });
}

/** Why there is nobody to sync with; null when there is. */
export function syncOffBecause(
  { remote, connected }: TeamState,
  isVaultLocked: boolean,
): string | null {
  if (remote === "none") return t("screens-more.team.syncOff.notOnGitHub");
  if (remote === "other" || connected) return null;
  return isVaultLocked ? t("main.vault.locked") : t("screens-more.team.needsGitHub");
}
