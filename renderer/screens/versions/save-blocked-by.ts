import { t } from "../../../shared/texts/lookup";

/** Why no version can be saved now; null when one can. */
export function saveBlockedBy(state: { conflict: unknown } | undefined): string | null {
  return state?.conflict ? t("screens-more.team.saveBlocked") : null;
}
