import type { Column } from "../../../shared/contract/tables";
import { numberCell } from "./cell";
import type { Dialect } from "./row-filters";
import { quoteIdentifier, textLiteral } from "./sql-text";

/** The value in each key column, as the screen shows it. */
export type Key = Record<string, string>;
/** `name` as it stands in a statement. */
type Table = { name: string; columns: readonly Column[] };

/** What holds for the one row that has this key, and for none when several could be meant. */
export function rowCondition({ name, columns }: Table, key: Key, dialect: Dialect): string {
  const parts = Object.entries(key).map(([column, value]) => {
    const kind = columns.find((one) => one.name === column)?.kind;
    const meant = dialect === "sqlite" ? sqliteLiterals(value, kind) : [textLiteral(value)];
    return { sql: `${quoteIdentifier(column)} in (${meant.join(", ")})`, isSure: !meant[1] };
  });
  const row = parts.map(({ sql }) => sql).join(" and ");
  const isSure = parts.every((part) => part.isSure);
  return isSure ? row : `${row} and (select count(*) from ${name} where ${row}) = 1`;
}

/** What reads alike can be kept in several ways, which SQLite holds apart. */
function sqliteLiterals(value: string, kind: Column["kind"] | undefined): string[] {
  const text = textLiteral(value);
  // Bytes, and texts that hold a null byte, are read as literals of bytes.
  if (/^x'(?:[\da-f]{2})*'$/.test(value)) return [text, value, `cast(${value} as text)`];
  const isNumber = typeof numberCell(value) === "number" || /^-?[1-9]\d+$/.test(value);
  // A column with a type of its own turns the text into what it keeps.
  return kind === "other" && isNumber ? [text, value] : [text];
}
