import type { Column } from "../../../shared/contract/tables";
import type { Reader } from "./reader";
import type { Dialect } from "./row-filters";
import { quoteIdentifier, textLiteral } from "./sql-text";
import { isSqliteNumber, notANumber } from "./sqlite-values";

/** `table` as it stands in a statement. `row` holds for the field's row; a new row has none. */
type Field = { table: string; column: Column; row?: string };

/** What the owner has typed into a field, as it stands in a statement. */
export async function typedValue(
  reader: Reader,
  dialect: Dialect,
  typed: string | null,
  field: Field,
): Promise<string> {
  if (typed === null) return "null";
  const text = textLiteral(typed);
  if (dialect === "postgres") return text;

  // SQLite would keep a text among numbers, and a number as a text where the column has no type.
  const { kind } = field.column;
  const isNumber = isSqliteNumber(typed);
  const isForNumbers = kind === "number" || kind === "yes-no";
  const isClear = isNumber ? kind !== "other" : !isForNumbers && kind !== "date";
  if (isClear) return text;

  const kept = await keptIn(reader, field);
  const isAmongNumbers = kept ? ["integer", "real"].includes(kept) : isForNumbers;
  if (!isAmongNumbers) return text;
  if (!isNumber) throw notANumber(field.column);
  return `cast(${text} as numeric)`;
}

/** What the field holds, or another of its column where it is empty. */
async function keptIn(reader: Reader, { table, column, row }: Field): Promise<string | null> {
  const name = quoteIdentifier(column.name);
  const held = `select typeof(${name}) as kept from ${table} where ${name} is not null`;
  const another = `select * from (${held} limit 1)`;
  const found = await reader.run(row ? `${held} and ${row} union all ${another}` : another);
  return found.state === "rows" ? String(found.rows[0]?.kept) : null;
}
