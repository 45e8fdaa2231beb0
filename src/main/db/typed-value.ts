import type { Column } from "../../../shared/contract/tables";
import { ValueNotTaken } from "./local-db-error";
import type { Reader } from "./reader";
import type { Dialect } from "./row-filters";
import { quoteIdentifier, textLiteral } from "./sql-text";
import { isSqliteNumber, notANumber } from "./sqlite-values";
import { timeAsNumber, timeInUtc, timeLike } from "./typed-time";

/** What SQLite calls the type of a value, and the value as a text. */
type Kept = { type: string; value: string };
/** `table` as it stands in a statement. A field of a new row keeps nothing yet. */
type Field = { table: string; tableName: string; column: Column; kept?: Kept };

/** How SQLite itself writes a day and a time, which every tool reads. */
const OWN_DAY = "2000-01-01";
const OWN_CLOCK = "00:00:00";

/** What the owner has typed into a field, as it stands in a statement. */
export async function typedValue(
  reader: Reader,
  dialect: Dialect,
  typed: string | null,
  field: Field,
): Promise<string> {
  if (typed === null) return "null";
  const { kind } = field.column;
  const text = textLiteral(typed);
  if (dialect === "postgres") return kind === "date" ? textLiteral(timeInUtc(typed)) : text;

  // SQLite would keep a text among numbers, and a number as a text where the column has no type.
  const isNumber = isSqliteNumber(typed);
  const isForNumbers = kind === "number" || kind === "yes-no";
  const isClear = {
    number: isNumber,
    "yes-no": isNumber,
    text: true,
    json: isJson(typed),
    date: false,
    other: !isNumber,
  }[kind];
  if (isClear) return text;

  const kept = await keptIn(reader, field);
  if (kind === "json") {
    // The app could not read the whole row any more.
    if (kept && isJson(kept.value)) throw new ValueNotTaken(field.column.name, '{"a": 1}');
    return text;
  }
  const isAmongNumbers = kept ? ["integer", "real"].includes(kept.type) : isForNumbers;
  if (!isAmongNumbers) {
    if (kind !== "date") return text;
    const form = kept?.value ?? (await formForFirst(reader, typed, field));
    const time = timeLike(form, typed);
    if (time === null) throw new ValueNotTaken(field.column.name, form);
    return textLiteral(time);
  }
  const number = isNumber ? typed : await asNumber(reader, typed, field);
  if (number === null) throw notANumber(field.column);
  return `cast(${textLiteral(String(number))} as numeric)`;
}

function isJson(text: string): boolean {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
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
async function keptIn(reader: Reader, { table, column, kept }: Field): Promise<Kept | null> {
  if (kept && kept.type !== "null") return kept;
  const name = quoteIdentifier(column.name);
  const found = await reader.run(
    `select typeof(${name}) as type, ${name} as value from ${table} where ${name} is not null limit 1`,
  );
  const [another] = found.state === "rows" ? found.rows : [];
  return another ? { type: String(another.type), value: String(another.value) } : null;
}

/** Nothing in the column shows how its times are written. */
async function formForFirst(
  reader: Reader,
  typed: string,
  { tableName, column }: Field,
): Promise<string> {
  if (isSqliteNumber(typed)) return typed;
  const found = await reader.run(
    `select type from pragma_table_info(${textLiteral(tableName)}) where name = ${textLiteral(column.name)}`,
  );
  const type = found.state === "rows" ? String(found.rows[0]?.type) : "";
  if (/datetime|timestamp/i.test(type)) return `${OWN_DAY} ${OWN_CLOCK}`;
  return /date/i.test(type) ? OWN_DAY : OWN_CLOCK;
}
