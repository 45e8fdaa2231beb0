import type { Column } from "../../../shared/contract/tables";
import type { Dialect } from "./row-filters";
import { quoteIdentifier, textLiteral } from "./sql-text";
import { sqliteLiterals } from "./sqlite-values";

/** What holds for the one row with these values in its key, and for none when several could be meant. */
export function rowCondition(
  table: string,
  keyColumns: readonly Column[],
  key: Readonly<Record<string, string>>,
  dialect: Dialect,
): string {
  const parts = keyColumns.map((column) => {
    const value = String(key[column.name]);
    const same = dialect === "sqlite" ? sqliteLiterals(value, column) : [textLiteral(value)];
    return { sql: `${quoteIdentifier(column.name)} in (${same.join(", ")})`, isSure: !same[1] };
  });
  const row = parts.map(({ sql }) => sql).join(" and ");
  const isSure = parts.every((part) => part.isSure);
  return isSure ? row : `${row} and (select count(*) from ${table} where ${row}) = 1`;
}
