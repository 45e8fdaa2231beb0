import type { RowFilter } from "../../../shared/contract/tables";

/** The words with which the assistant says how a column compares. */
const CONDITIONS = new Map<string, RowFilter["op"]>([
  ["is", "is"],
  ["is-not", "is-not"],
  ["contains", "contains"],
  ["starts-with", "starts-with"],
  ["more-than", "greater"],
  ["less-than", "less"],
  ["after", "greater"],
  ["before", "less"],
  ["empty", "empty"],
  ["not-empty", "not-empty"],
]);

/** The filter that the assistant's words mean; null when they mean none. */
export function filterFrom([column = "", condition = "", ...values]: string[]): RowFilter | null {
  const op = CONDITIONS.get(condition);
  const takesValue = op !== "empty" && op !== "not-empty";
  if (!op || column.trim() === "" || values.length !== (takesValue ? 1 : 0)) return null;
  return { column, op, value: values[0] ?? "" };
}

export function sayFilter({ column, op, value }: RowFilter): string {
  // The first word for a condition is the one that is said back.
  const [word = op] = [...CONDITIONS].find(([, one]) => one === op) ?? [];
  return [column, word, value].filter(Boolean).join(" ");
}
