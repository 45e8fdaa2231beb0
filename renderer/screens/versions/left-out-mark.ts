/*
 * Makes the label and the explanation for files that a save left out.
 */
import type { KeptPoint } from "../../../shared/contract/history";
import { listNames, t } from "../../../shared/texts/lookup";
import type { MarkWords } from "../../widgets/mark";

/** Names the files that a save left out, if any. */
export function leftOutMark({ leftOut, leftOutMore: more }: KeptPoint): MarkWords | null {
  if (leftOut.length === 0) return null;
  const names = listNames(leftOut);
  // `more` counts files beyond the named ones: 3 names and 2 more give a label for 5.
  return {
    label: t("screens-more.rows.leftOut", { count: leftOut.length + more }),
    says:
      more > 0
        ? t("screens-more.history.leftOutMore", { names, more })
        : t("screens-more.history.leftOut", { names }),
  };
}
