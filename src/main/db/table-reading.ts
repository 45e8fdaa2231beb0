import type {
  FilteredTable,
  Ordering,
  PageOfRows,
  Row,
  TableDescription,
  TableRef,
} from "../../../shared/contract/tables";
import { MAX_ROWS } from "../../../shared/data-limits";
import { columnKind } from "./column-kind";
import { LocalDbError } from "./local-db-error";
import { type Dialect, whereClause } from "./row-filters";

/** `key` is the column's place in the primary key, from 1; 0 outside of it. */
export type Column = { name: string; type: string; key: number; generated: boolean };

/** An open database. Each engine has words of its own for these questions. */
export type OpenDatabase = {
  dialect: Dialect;
  tables(): Promise<TableRef[]>;
  columns(table: TableRef): Promise<Column[]>;
  /** The table's name as it stands in a statement. */
  quoted(table: TableRef): string;
  /** Gives each row a place of its own. Null when the table has nothing for that. */
  orderBy(asked: Ordering | null, table: TableRef, columns: Column[]): Promise<string | null>;
  /** Sends a statement that only reads. */
  read(sql: string): Promise<Row[]>;
  /** The same for whole rows. Binary values of a key come as a text that finds them again. */
  readRows(sql: string, columns: Column[]): Promise<Row[]>;
};

export async function describeColumns(
  database: OpenDatabase,
  { schema, name }: TableRef,
): Promise<TableDescription["columns"]> {
  const { columns } = await findTable(database, { schema, table: name, filters: [] });
  return columns.map(describeColumn);
}

export async function describeTable(
  database: OpenDatabase,
  request: FilteredTable,
): Promise<TableDescription> {
  const { columns, from } = await findTable(database, request);
  const [counted] = await database.read(`select count(*) as total ${from}`);
  return { columns: columns.map(describeColumn), total: Number(counted?.total ?? 0) };
}

export async function readPage(database: OpenDatabase, request: PageOfRows): Promise<Row[]> {
  const { table, columns, from } = await findTable(database, request);
  const orderBy = await database.orderBy(request.orderBy, table, columns);
  if (orderBy === null) throw new LocalDbError("unknown-column");

  const page = `limit ${clampLimit(request.limit)} offset ${clampOffset(request.offset)}`;
  return database.readRows(`select * ${from} ${orderBy} ${page}`, columns);
}

/** Every read holds its table and its columns against what the engine says now. */
async function findTable(database: OpenDatabase, { schema, table: name, filters }: FilteredTable) {
  const tables = await database.tables();
  const table = tables.find((one) => one.schema === schema && one.name === name);
  if (!table) throw new LocalDbError("table-gone");

  const columns = await database.columns(table);
  const where = whereClause(
    filters,
    columns.map((column) => ({ ...describeColumn(column), type: column.type })),
    database.dialect,
  );
  if (where === null) throw new LocalDbError("unknown-column");
  return { table, columns, from: `from ${database.quoted(table)} ${where}` };
}

function describeColumn(column: Column): TableDescription["columns"][number] {
  const { name, type, key, generated } = column;
  return { name, kind: columnKind(type), key: key > 0, generated };
}

/** The names of the key's columns, in its own order. */
export function keyOf(columns: readonly Column[]): string[] {
  const inKey = columns.filter(({ key }) => key > 0).sort((a, b) => a.key - b.key);
  return inKey.map(({ name }) => name);
}

function clampLimit(limit: number): number {
  return Number.isSafeInteger(limit) ? Math.min(Math.max(limit, 1), MAX_ROWS) : 1;
}

function clampOffset(offset: number): number {
  return Number.isSafeInteger(offset) ? Math.max(offset, 0) : 0;
}
