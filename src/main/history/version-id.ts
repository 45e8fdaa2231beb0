import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";

/** Git would take other words for an option, or for whatever they may name. */
export function requireVersionId(sha: string): void {
  if (!/^[0-9a-f]{7,40}$/.test(sha)) throw hintError(t("main.checkpoints.noSuchVersion"));
}
