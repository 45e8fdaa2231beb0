import type { Ordering } from "../../../shared/contract/tables";
import { quoteIdentifier } from "./sql-text";

/**
 * The asked column and then whatever tells rows apart, so that each row has its place on one page
 * only. Null for a column that the table does not have, or a table whose rows nothing tells apart.
 */
export function chooseOrdering(
  asked: Ordering | null,
  columns: readonly string[],
  rowIdentifier: readonly string[],
): Ordering[] | null {
  if (rowIdentifier.length === 0) return null;
  const direction = asked?.direction ?? "asc";
  const tail = rowIdentifier.map((column) => ({ column, direction }));
  if (!asked) return tail;
  if (!columns.includes(asked.column)) return null;
  return rowIdentifier.includes(asked.column) ? tail : [asked, ...tail];
}

export function orderByClause(
  ordering: readonly Ordering[],
  comparable: (column: string) => string = quoteIdentifier,
): string {
  if (ordering.length === 0) throw new Error("an ordering needs at least one column");
  const columns = ordering.map(({ column, direction }) => `${comparable(column)} ${direction}`);
  return `order by ${columns.join(", ")}`;
}
