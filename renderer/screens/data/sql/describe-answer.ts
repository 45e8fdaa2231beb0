/*
 * Turns the outcome of a run into one line of text. A run under way goes first and so hides what
 * the previous answer said. After it come the missing answer and the states with a text of their
 * own, and whatever is left is told by describeLocalDbFailure.
 */
import type { LocalDbRunResult } from "../../../../shared/contract/local-db";
import { t } from "../../../../shared/texts/lookup";
import { describeLocalDbFailure } from "../describe-failure";

/** What came of the last instruction. */
export function describeAnswer(answer: LocalDbRunResult | null, isRunning: boolean): string {
  if (isRunning) return t("screens-more.advanced.running");
  if (!answer) return t("screens-more.advanced.nothingYet");
  switch (answer.state) {
    case "rows": {
      // These are the rows that came with the answer. When more is set, the count is that of the
      // first rows and not of all.
      const count = answer.rows.length;
      if (count === 0) return t("screens-more.advanced.empty");
      return answer.more
        ? t("screens-more.advanced.firstMore", { count })
        : t("screens-more.advanced.rows", { count });
    }
    case "changed":
      return answer.changed === 0
        ? t("screens-more.advanced.ranNothing")
        : t("screens-more.advanced.changed", { count: answer.changed });
    case "nothing-to-run":
      return t("screens-more.advanced.nothingToRun");
    case "several-statements":
      return t("screens-more.advanced.several");
    case "statement-too-long":
      return t("screens-more.advanced.tooLong");
    case "unknown-column":
      return t("screens-more.advanced.unknownColumn");
    default:
      return describeLocalDbFailure(answer);
  }
}
