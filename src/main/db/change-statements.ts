import type { TableRef } from "../../../shared/contract/tables";
import type { Reader } from "./reader";
import type { Dialect } from "./row-filters";
import { quoteIdentifier, textLiteral } from "./sql-text";

type Value = string | null;
type Edit = { column: string; value: Value; key: Record<string, string> };
type EditTarget = TableRef & { columns: string[]; key: string[] };
type Statement<Refusal> = { ok: true; sql: string } | { ok: false; why: Refusal };

/** A table as the engine describes it now: only against that is a change ever built. */
export async function targetOf(reader: Reader, schema: string, table: string): Promise<EditTarget> {
  const columns = await reader.listColumns({ schema, name: table });
  return {
    schema,
    name: table,
    columns: columns.map(({ name }) => name),
    key: columns.filter(({ key }) => key).map(({ name }) => name),
  };
}

/** Changes one field of the one row that has this whole key. */
export function updateStatement(
  target: EditTarget,
  { column, value, key }: Edit,
  dialect: Dialect,
): Statement<"no-key" | "unknown-column"> {
  if (target.key.length === 0) return { ok: false, why: "no-key" };
  const given = Object.keys(key);
  const isWhole =
    given.length === target.key.length && target.key.every((name) => given.includes(name));
  if (!isWhole || !target.columns.includes(column)) return { ok: false, why: "unknown-column" };

  const row = Object.entries(key).map(
    ([name, value]) => `${quoteIdentifier(name)} = ${keyLiteral(value, dialect)}`,
  );
  const change = `${quoteIdentifier(column)} = ${valueLiteral(value)}`;
  return {
    ok: true,
    sql: `update ${tableName(target, dialect)} set ${change} where ${row.join(" and ")}`,
  };
}

export function insertStatement(
  target: EditTarget,
  values: Record<string, Value>,
  dialect: Dialect,
): Statement<"unknown-column"> {
  const names = Object.keys(values);
  if (!names.every((name) => target.columns.includes(name)))
    return { ok: false, why: "unknown-column" };
  const into = `insert into ${tableName(target, dialect)}`;
  if (names.length === 0) return { ok: true, sql: `${into} default values` };
  const columns = names.map(quoteIdentifier).join(", ");
  return {
    ok: true,
    sql: `${into} (${columns}) values (${Object.values(values).map(valueLiteral).join(", ")})`,
  };
}

function tableName({ schema, name }: TableRef, dialect: Dialect): string {
  const table = quoteIdentifier(name);
  return dialect === "postgres" ? `${quoteIdentifier(schema)}.${table}` : table;
}

function valueLiteral(value: Value): string {
  return value === null ? "null" : textLiteral(value);
}

/** SQLite's binary keys are read as literals of their own, and no text equals their bytes. */
function keyLiteral(value: string, dialect: Dialect): string {
  const isBinary = dialect === "sqlite" && /^x'(?:[\da-f]{2})*'$/.test(value);
  return isBinary ? value : textLiteral(value);
}
