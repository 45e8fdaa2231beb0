/*
 * Turns the filters on a table into one where clause for either engine. whereClause matches each
 * filter to a column and checks the limits, then condition writes its comparison, and all of them
 * must hold. An empty string means no filters and null means refused, so a caller has to tell the
 * two apart.
 */
import type { Column, RowFilter } from "../../../shared/contract/tables";
import { LONGEST_VALUE, MOST_FILTERS } from "../../../shared/data-limits";
import { comparableInPostgres, likePattern, quoteIdentifier, textLiteral } from "./sql-text";
import { sqliteComparable, sqliteLiterals } from "./sqlite-values";

export type Dialect = "postgres" | "sqlite";
/** `type` is the engine's own name for it. */
type TypedColumn = Column & { type: string };

/** The rows that pass every filter; null for filters that this table cannot have. */
export function whereClause(
  filters: readonly RowFilter[],
  columns: readonly TypedColumn[],
  dialect: Dialect,
): string | null {
  if (filters.length > MOST_FILTERS) return null;
  const conditions: string[] = [];
  for (const filter of filters) {
    const column = columns.find(({ name }) => name === filter.column);
    if (!column || filter.value.length > LONGEST_VALUE) return null;
    conditions.push(condition(filter, column, dialect));
  }
  return conditions.length > 0 ? `where ${conditions.join(" and ")}` : "";
}

/** The value is always sent as text, which each engine compares by its own rules. */
function condition({ op, value }: RowFilter, column: TypedColumn, dialect: Dialect): string {
  const name = quoteIdentifier(column.name);
  const asText = `cast(${name} as text)`;
  // PostgreSQL ignores case only with ilike, while SQLite's like already does so for ASCII
  // letters.
  const like = dialect === "postgres" ? "ilike" : "like";
  // In SQLite one shown text can stand for several stored values, so there may be more than one
  // literal, hence the in lists below.
  const same = dialect === "postgres" ? [textLiteral(value)] : sqliteLiterals(value, column);
  const compared = dialect === "postgres" ? comparableInPostgres(column.name, column.type) : name;
  switch (op) {
    case "is":
      return `${compared} in (${same.join(", ")})`;
    case "is-not":
      return `${compared} not in (${same.join(", ")})`;
    case "greater":
    case "less": {
      const ordered = dialect === "sqlite" ? sqliteComparable(column, value) : compared;
      return `${ordered} ${op === "greater" ? ">" : "<"} ${textLiteral(value)}`;
    }
    case "contains":
      return `${asText} ${like} ${likePattern(value, "%", "%")}`;
    case "starts-with":
      return `${asText} ${like} ${likePattern(value, "", "%")}`;
    case "empty":
      // The cast lets this work for columns of other types, as PostgreSQL fails when it compares
      // an integer with ''.
      return `(${name} is null or ${asText} = '')`;
    case "not-empty":
      return `(${name} is not null and ${asText} <> '')`;
  }
}
