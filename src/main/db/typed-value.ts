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
  const isForNumbers = kind === "number" || kind === "yes-no";
  if (isSqliteNumber(typed)) {
    const isAmongNumbers =
      kind === "other" && ["integer", "real"].includes(await keptIn(reader, field));
    return isAmongNumbers ? `cast(${text} as numeric)` : text;
  }
  if (isForNumbers && (await keptIn(reader, field)) !== "text") throw notANumber(field.column);
  return text;
}

/** What the field holds, or any other of its column where it is empty. */
async function keptIn(reader: Reader, { table, column, row }: Field): Promise<string> {
  const name = quoteIdentifier(column.name);
  const nearest = row ? `order by ${row} desc ` : "";
  const found = await reader.run(
    `select typeof(${name}) as kept from ${table} where ${name} is not null ${nearest}limit 1`,
  );
  return found.state === "rows" ? String(found.rows[0]?.kept) : "";
}
