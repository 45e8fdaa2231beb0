/*
 * Decides which conditions suit a kind of column and puts a filter into words. The form for a new
 * filter and the chips of the filters in force both draw on conditionsFor, so an offered condition
 * reads the same in both places.
 */
import type { Column, RowFilter } from "../../../../shared/contract/tables";
import { t } from "../../../../shared/texts/lookup";

type Condition = { op: RowFilter["op"]; words: string };

/** The conditions that a column can be held to, in the order in which they are offered. */
export function conditionsFor(kind: Column["kind"] | undefined): Condition[] {
  const is: Condition = { op: "is", words: t("panes.filter.is") };
  const isNot: Condition = { op: "is-not", words: t("panes.filter.isNot") };
  const emptiness: Condition[] = [
    { op: "empty", words: t("panes.filter.isEmpty") },
    { op: "not-empty", words: t("panes.filter.isNotEmpty") },
  ];
  switch (kind) {
    case "number":
      return [
        is,
        isNot,
        { op: "greater", words: t("panes.filter.moreThan") },
        { op: "less", words: t("panes.filter.lessThan") },
        ...emptiness,
      ];
    case "date":
      return [
        is,
        isNot,
        { op: "greater", words: t("panes.filter.after") },
        { op: "less", words: t("panes.filter.before") },
        ...emptiness,
      ];
    case "yes-no":
      return [is, ...emptiness];
    // Text, json and an undefined kind end here, so a column whose kind is not known still has
    // conditions.
    default:
      return [
        is,
        isNot,
        { op: "contains", words: t("panes.filter.contains") },
        { op: "starts-with", words: t("panes.filter.startsWith") },
        ...emptiness,
      ];
  }
}

export function needsValue(op: RowFilter["op"]): boolean {
  return op !== "empty" && op !== "not-empty";
}

/** A filter in words. The assistant can set conditions that this kind of column is not offered. */
export function filterChip({ column, op, value }: RowFilter, kind?: Column["kind"]): string {
  // The kind's own words come first and win, as find stops at the first match. Less on a date
  // reads as before; contains on yes-no is found in the text list; greater on text is in neither,
  // and the op itself is shown.
  const offered = [...conditionsFor(kind), ...conditionsFor("text")];
  const condition = offered.find((one) => one.op === op)?.words ?? op;
  if (!needsValue(op)) return t("panes.filter.chip", { column, condition });
  const shown = kind === "number" ? value : `“${value}”`;
  return t("panes.filter.chipValue", { column, condition, value: shown });
}
