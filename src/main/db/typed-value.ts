import type { Column } from "../../../shared/contract/tables";
import type { Reader } from "./reader";
import type { Dialect } from "./row-filters";
import { quoteIdentifier, textLiteral } from "./sql-text";
import { isSqliteNumber, notANumber } from "./sqlite-values";
import { timeAsNumber, timeLike } from "./typed-time";

/** `table` as it stands in a statement. `row` holds for the field's row; a new row has none. */
type Field = { table: string; tableName: string; column: Column; row?: string };

/** How SQLite itself writes a time, which every tool reads. */
const OWN_FORM = "2000-01-01 00:00:00";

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
  const isAmongNumbers = kept ? ["integer", "real"].includes(kept.type) : isForNumbers;
  if (!isAmongNumbers) {
    if (kind !== "date") return text;
    const form = kept?.value ?? ((await isForTimes(reader, field)) ? OWN_FORM : typed);
    return textLiteral(timeLike(form, typed));
  }
  const number = isNumber ? typed : await asNumber(reader, typed, field);
  if (number === null) throw notANumber(field.column);
  return `cast(${textLiteral(String(number))} as numeric)`;
}

/** SQLite has no types for these, and most tools keep them as numbers. */
async function asNumber(
  reader: Reader,
  typed: string,
  { table, column }: Field,
): Promise<number | null> {
  if (column.kind === "yes-no" && /^(?:true|false)$/i.test(typed)) {
    return typed.toLowerCase() === "true" ? 1 : 0;
  }
  if (column.kind !== "date") return null;

  const name = quoteIdentifier(column.name);
  const found = await reader.run(
    `select max(abs(${name})) as largest from ${table} where typeof(${name}) <> 'text'`,
  );
  return found.state === "rows" ? timeAsNumber(Number(found.rows[0]?.largest), typed) : null;
}

/** What the field holds, or another of its column where it is empty. */
async function keptIn(reader: Reader, { table, column, row }: Field) {
  const name = quoteIdentifier(column.name);
  const held = `select typeof(${name}) as type, ${name} as value from ${table} where ${name} is not null`;
  const another = `select * from (${held} limit 1)`;
  const found = await reader.run(row ? `${held} and ${row} union all ${another}` : another);
  const [kept] = found.state === "rows" ? found.rows : [];
  return kept ? { type: String(kept.type), value: String(kept.value) } : null;
}

/** Whether the column is for more than days. */
async function isForTimes(reader: Reader, { tableName, column }: Field): Promise<boolean> {
  const found = await reader.run(
    `select type from pragma_table_info(${textLiteral(tableName)}) where name = ${textLiteral(column.name)}`,
  );
  return found.state === "rows" && /datetime|timestamp/i.test(String(found.rows[0]?.type));
}
