import { t } from "../../../shared/texts/lookup";
import { TITLE_MOST } from "../../../shared/version-title";

/** Why a version cannot have this title; null when it can. */
export function titleProblem(title: string): string | null {
  const { length } = title.trim();
  if (length === 0) return t("screens-more.line.titleEmpty");
  return length > TITLE_MOST ? t("screens-more.line.titleLong", { most: TITLE_MOST }) : null;
}
