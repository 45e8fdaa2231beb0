/*
 * Gives each kind of column a short mark to show and a translated word to name it.
 */
import type { Column } from "../../../../shared/contract/tables";
import { t } from "../../../../shared/texts/lookup";

/**
 * The Record type demands a mark for every kind, as the switch below demands a word.
 */
export const KIND_MARK: Record<Column["kind"], string> = {
  number: "#",
  text: "Aa",
  date: "◷",
  "yes-no": "✓",
  json: "{}",
  other: "·",
};

export function kindWord(kind: Column["kind"]): string {
  switch (kind) {
    case "number":
      return t("components.table.kindNumber");
    case "text":
      return t("components.table.kindText");
    case "date":
      return t("components.table.kindDate");
    case "yes-no":
      return t("components.table.kindYesNo");
    case "json":
      return t("components.table.kindJson");
    case "other":
      return t("components.table.kindOther");
  }
}
