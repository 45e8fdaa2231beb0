import type { DataChangeResult } from "../../../shared/contract/data-edits";
import type { TableRef } from "../../../shared/contract/tables";
import { MAX_SQL } from "../../../shared/data-limits";
import { LocalDbError } from "./local-db-error";
import type { Reader } from "./reader";
import { rowCondition } from "./row-condition";
import type { Dialect } from "./row-filters";
import { quoteIdentifier, textLiteral } from "./sql-text";
import { typedValue } from "./typed-value";

type Value = string | null;
type Table = { schema: string; table: string };
/** `key` has the value in each key column, as the screen shows it. */
type Edit = Table & {
  column: string;
  value: Value;
  key: Record<string, string>;
  /** What the field held when the owner began. */
  seen?: unknown;
};
type NewRow = Table & { values: Record<string, Value> };

/** Tells what a field holds from anything else, however long it is. */
const MARKS: Record<Dialect, (cell: string) => string> = {
  postgres: (cell) => `coalesce(md5(cast(${cell} as text)), '')`,
  sqlite: (cell) => `substr(quote(${cell}), 1, 200)`,
};

/** Changes one field of the one row that has this whole key. */
export async function changeField(
  reader: Reader,
  dialect: Dialect,
  { schema, table: name, column: changed, value, key, seen }: Edit,
): Promise<DataChangeResult> {
  const columns = await reader.listColumns({ schema, name });
  const keyColumns = columns.filter((column) => column.key);
  if (keyColumns.length === 0) return { state: "no-key" };
  const isWhole =
    keyColumns.length === Object.keys(key).length &&
    keyColumns.every((column) => Object.hasOwn(key, column.name));
  const column = columns.find((one) => one.name === changed);
  if (!isWhole || !column) return { state: "unknown-column" };

  const table = tableName({ schema, name }, dialect);
  const row = rowCondition(table, keyColumns, key, dialect);
  const cell = quoteIdentifier(changed);
  const mark = MARKS[dialect](cell);
  const type = dialect === "sqlite" ? `typeof(${cell})` : "''";
  const found = await reader.run(
    `select ${cell} as value, ${type} as type, ${mark} as mark from ${table} where ${row}`,
  );
  const [held] = found.state === "rows" ? found.rows : [];
  // The app goes on writing while the owner types. On its way to the window a value goes through JSON.
  const isAsSeen = seen === undefined || JSON.stringify(held?.value) === JSON.stringify(seen);
  if (!held || !isAsSeen) return { state: "row-gone" };

  const kept = { type: String(held.type), value: String(held.value) };
  const field = { table, tableName: name, column, kept };
  const written = await typedValue(reader, dialect, value, field);
  const update = `update ${table} set ${cell} = ${written} where ${row}`;
  // The app may be about to write the field, and lets go of the row only then.
  const guarded = `${update} and ${mark} = ${textLiteral(String(held.mark))}`;
  const isGuarded = seen !== undefined && guarded.length <= MAX_SQL;
  const result = await reader.run(isGuarded ? guarded : update);
  const isGone = result.state === "changed" && result.changed === 0;
  return { state: isGone ? "row-gone" : "saved" };
}

/** The columns that are left out get the table's own defaults. */
export async function addRow(
  reader: Reader,
  dialect: Dialect,
  { schema, table: name, values }: NewRow,
): Promise<DataChangeResult> {
  const columns = await reader.listColumns({ schema, name });
  const table = tableName({ schema, name }, dialect);
  const names: string[] = [];
  const written: string[] = [];
  for (const [filled, value] of Object.entries(values)) {
    const column = columns.find((one) => one.name === filled);
    if (!column) return { state: "unknown-column" };
    names.push(quoteIdentifier(filled));
    written.push(await typedValue(reader, dialect, value, { table, tableName: name, column }));
  }
  if (dialect === "sqlite") await refuseEmptyKey(reader, name, values);
  const row =
    names.length > 0 ? `(${names.join(", ")}) values (${written.join(", ")})` : "default values";
  await reader.run(`insert into ${table} ${row}`);
  return { state: "saved" };
}

/** SQLite makes only whole numbers by itself. Any other key it would leave empty, as no other engine does. */
async function refuseEmptyKey(reader: Reader, table: string, values: NewRow["values"]) {
  const key = `from pragma_table_info(${textLiteral(table)}) where pk > 0`;
  const found = await reader.run(
    `select name ${key} and dflt_value is null and (upper(type) <> 'INTEGER' or (select count(*) ${key}) > 1)`,
  );
  const needed = found.state === "rows" ? found.rows.map(({ name }) => String(name)) : [];
  const empty = needed.find((name) => !Object.hasOwn(values, name) || values[name] === null);
  if (empty === undefined) return;
  throw new LocalDbError("query-failed", `NOT NULL constraint failed: ${table}.${empty}`);
}

function tableName({ schema, name }: TableRef, dialect: Dialect): string {
  const table = quoteIdentifier(name);
  return dialect === "postgres" ? `${quoteIdentifier(schema)}.${table}` : table;
}
