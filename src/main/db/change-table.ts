import type { DataChangeResult } from "../../../shared/contract/data-edits";
import type { Column, TableRef } from "../../../shared/contract/tables";
import type { Reader } from "./reader";
import { type Key, rowCondition } from "./row-condition";
import type { Dialect } from "./row-filters";
import { quoteIdentifier, textLiteral } from "./sql-text";
import { sqliteLiteral } from "./sqlite-literal";

type Value = string | null;
type Table = { schema: string; table: string };
type Edit = Table & { column: string; value: Value; key: Key };
type NewRow = Table & { values: Record<string, Value> };

/** Changes one field of the one row that has this whole key. */
export async function changeField(
  reader: Reader,
  dialect: Dialect,
  { schema, table, column: name, value, key }: Edit,
): Promise<DataChangeResult> {
  const columns = await reader.listColumns({ schema, name: table });
  const keyColumns = columns.filter((column) => column.key);
  if (keyColumns.length === 0) return { state: "no-key" };
  const isWhole =
    Object.keys(key).length === keyColumns.length &&
    keyColumns.every((column) => Object.hasOwn(key, column.name));
  const column = columns.find((one) => one.name === name);
  if (!isWhole || !column) return { state: "unknown-column" };

  const into = tableName({ schema, name: table }, dialect);
  const row = rowCondition({ name: into, columns }, key, dialect);
  const literal = await literalFor(reader, dialect, value, { table: into, column, row });
  const result = await reader.run(
    `update ${into} set ${quoteIdentifier(name)} = ${literal} where ${row}`,
  );
  const isGone = result.state === "changed" && result.changed === 0;
  return { state: isGone ? "row-gone" : "saved" };
}

/** The columns that are left out get the table's own defaults. */
export async function addRow(
  reader: Reader,
  dialect: Dialect,
  { schema, table, values }: NewRow,
): Promise<DataChangeResult> {
  const columns = await reader.listColumns({ schema, name: table });
  const into = tableName({ schema, name: table }, dialect);
  const names: string[] = [];
  const literals: string[] = [];
  for (const [name, value] of Object.entries(values)) {
    const column = columns.find((one) => one.name === name);
    if (!column) return { state: "unknown-column" };
    names.push(quoteIdentifier(name));
    literals.push(await literalFor(reader, dialect, value, { table: into, column }));
  }
  const row =
    names.length > 0 ? `(${names.join(", ")}) values (${literals.join(", ")})` : "default values";
  await reader.run(`insert into ${into} ${row}`);
  return { state: "saved" };
}

function tableName({ schema, name }: TableRef, dialect: Dialect): string {
  const table = quoteIdentifier(name);
  return dialect === "postgres" ? `${quoteIdentifier(schema)}.${table}` : table;
}

async function literalFor(
  reader: Reader,
  dialect: Dialect,
  value: Value,
  field: { table: string; column: Column; row?: string },
): Promise<string> {
  if (value === null) return "null";
  return dialect === "sqlite" ? sqliteLiteral(reader, value, field) : textLiteral(value);
}
