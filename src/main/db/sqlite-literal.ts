import type { Column } from "../../../shared/contract/tables";
import { LocalDbError } from "./local-db-error";
import type { Reader } from "./reader";
import { quoteIdentifier, textLiteral } from "./sql-text";

/** What SQLite takes for a number. */
const NUMBER = /^\s*[+-]?(?:\d+\.?\d*|\.\d+)(?:e[+-]?\d+)?\s*$/i;

/** `row` is the condition that the field's row fulfils; a new row has none. */
type Field = { table: string; column: Column; row?: string };

/**
 * What the owner has typed, as the app expects it. SQLite would keep a text in a column of numbers,
 * and in a column without a type it keeps every number as a text.
 */
export async function sqliteLiteral(
  reader: Reader,
  typed: string,
  { table, column: { name, kind }, row }: Field,
): Promise<string> {
  const isNumber = NUMBER.test(typed);
  const isForNumbers = kind === "number" || kind === "yes-no";
  const text = textLiteral(typed);
  if (isNumber ? kind !== "other" : !isForNumbers) return text;

  // The field itself tells best, and any other of its column where it is empty.
  const column = quoteIdentifier(name);
  const nearest = row ? `order by ${row} desc ` : "";
  const found = await reader.run(
    `select typeof(${column}) as kept from ${table} where ${column} is not null ${nearest}limit 1`,
  );
  const kept = found.state === "rows" ? found.rows[0]?.kept : null;
  if (isNumber) return kept === "integer" || kept === "real" ? `cast(${text} as numeric)` : text;
  if (kept === "text") return text;
  throw new LocalDbError("query-failed", `${name} takes a number, such as 2 or 2.5`);
}
