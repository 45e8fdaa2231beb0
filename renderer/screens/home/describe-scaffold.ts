/*
 * Picks one sentence by rank: refusals hide additions, and additions hide updates. Kept and
 * skipped files have no say.
 */
import type { ScaffoldReport } from "../../../shared/contract/kit";
import { joinNames, t } from "../../../shared/texts/lookup";

/** What became of the assistant's instructions in a project's folder, in one sentence. */
export function describeScaffold({ refused, added, updated, pointers }: ScaffoldReport): string {
  const names = joinNames(refused);
  if (refused.length === 1) return t("home.scaffold.refusedOne", { names });
  if (refused.length > 1) return t("home.scaffold.refusedMany", { names });

  // Pointers that existed before are left out, so one added file beside an existing pointer counts
  // as 1.
  const count = added.length + pointers.filter(({ status }) => status === "added").length;
  if (count > 0) return t("home.scaffold.added", { count });
  if (updated.length > 0) return t("home.scaffold.refreshed", { count: updated.length });
  return t("home.scaffold.upToDate");
}
