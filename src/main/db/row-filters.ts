import type { RowFilter } from "../../../shared/contract/tables";
import { LONGEST_VALUE, MOST_FILTERS } from "../../../shared/data-limits";
import { likePattern, quoteIdentifier, textLiteral } from "./sql-text";

export type Dialect = "postgres" | "sqlite";

/** The rows that pass every filter; null for filters that this table cannot have. */
export function whereClause(
  filters: readonly RowFilter[],
  columns: readonly string[],
  dialect: Dialect,
): string | null {
  const isUsable = ({ column, value }: RowFilter) =>
    columns.includes(column) && value.length <= LONGEST_VALUE;
  if (filters.length > MOST_FILTERS || !filters.every(isUsable)) return null;
  if (filters.length === 0) return "";
  return `where ${filters.map((filter) => condition(filter, dialect)).join(" and ")}`;
}

/** The value is always sent as text, which each engine compares by its own rules. */
function condition({ column, op, value }: RowFilter, dialect: Dialect): string {
  const name = quoteIdentifier(column);
  const asText = `cast(${name} as text)`;
  const like = dialect === "postgres" ? "ilike" : "like";
  switch (op) {
    case "is":
      return `${name} = ${textLiteral(value)}`;
    case "is-not":
      return `${name} <> ${textLiteral(value)}`;
    case "greater":
      return `${name} > ${textLiteral(value)}`;
    case "less":
      return `${name} < ${textLiteral(value)}`;
    case "contains":
      return `${asText} ${like} ${likePattern(value, "%", "%")}`;
    case "starts-with":
      return `${asText} ${like} ${likePattern(value, "", "%")}`;
    case "empty":
      return `(${name} is null or ${asText} = '')`;
    case "not-empty":
      return `(${name} is not null and ${asText} <> '')`;
  }
}
