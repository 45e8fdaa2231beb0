import { versionIdSchema } from "../../../shared/contract/history";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";

/** Git would take other words for an option, or for whatever they may name. */
export function requireVersionId(sha: string): void {
  if (!versionIdSchema.safeParse(sha).success) throw hintError(t("main.checkpoints.noSuchVersion"));
}

/** As git's own tools show it. */
export function shortId(sha: string): string {
  return sha.slice(0, 7);
}
