import { t } from "../../../shared/texts/lookup";

/** Why no version can be saved now; null when one can. */
export function saveBlockedBy(conflict: unknown): string | null {
  return conflict ? t("screens-more.team.saveBlocked") : null;
}
