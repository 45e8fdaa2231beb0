/*
 * Answers questions about one PostgreSQL database: its tables and columns, a page of rows, or the
 * outcome of a typed statement. Each method opens a connection of its own through withPostgres,
 * and the mode given there decides what the session may do. The table operations wrap that
 * connection in an OpenDatabase, whose read puts a statement through the guard before sending it.
 * A typed statement goes round that object and may write.
 */
import { chooseOrdering, orderByClause } from "./ordering";
import { type AskPostgres, withPostgres } from "./postgres";
import { assertReadOnly, isReadOnly } from "./read-only-guard";
import { MOST_ROWS_READ, type Reader, refuseUnlessOneStatement, runResult } from "./reader";
import { comparableInPostgres, quoteIdentifier, textLiteral } from "./sql-text";
import {
  describeColumns,
  describeTable,
  keyOf,
  type OpenDatabase,
  readPage,
} from "./table-reading";

const TABLES =
  "select table_schema, table_name from information_schema.tables where table_type = 'BASE TABLE' and table_schema not in ('pg_catalog', 'information_schema', 'extensions') order by table_schema, table_name";
/** A partitioned table has several rows with the same "ctid", each in another part. */
const ROW_IDENTIFIER = ["tableoid", "ctid"];

export function createPostgresReader(connectionString: string): Reader {
  const reading = <Value>(use: (database: OpenDatabase) => Promise<Value>) =>
    withPostgres(connectionString, "read-only", (ask) => use(openDatabase(ask)));

  return {
    listTables: () => reading((database) => database.tables()),
    listColumns: (table) => reading((database) => describeColumns(database, table)),
    describe: (request) => reading((database) => describeTable(database, request)),
    // Only without a chosen ordering does the session need the settings that make rows come as the
    // table keeps them. They switch index scans off, which a sorted read can do without.
    listRows: (request) =>
      withPostgres(connectionString, request.orderBy ? "read-only" : "read-in-own-order", (ask) =>
        readPage(openDatabase(ask), request),
      ),
    async run(sql) {
      refuseUnlessOneStatement(sql);
      return withPostgres(connectionString, "as-typed", async (ask) => {
        // A statement that the guard would refuse, such as an insert, goes out as it is, and ask
        // drops the rows past the limit once they have arrived. A reading one goes through a
        // cursor, so the surplus is never sent.
        const { rows, changed } = isReadOnly(sql)
          ? await firstRows(ask, sql)
          : await ask(sql, { most: MOST_ROWS_READ });
        return runResult(rows, changed);
      });
    },
  };
}

/** The server works through the whole answer, as it may call functions that write, but sends no more. */
async function firstRows(ask: AskPostgres, sql: string) {
  await ask("begin");
  // A cursor like this lives only inside a transaction, hence the begin. If a later step fails,
  // the commit is never reached and nothing that the statement wrote is kept.
  await ask(`declare answer cursor for ${sql}`);
  const answer = await ask(`fetch ${MOST_ROWS_READ} from answer`);
  await ask("move all in answer");
  await ask("commit");
  return answer;
}

function openDatabase(ask: AskPostgres): OpenDatabase {
  async function read(sql: string, key?: readonly string[]) {
    assertReadOnly(sql);
    return (await ask(sql, { key })).rows;
  }

  const quoted: OpenDatabase["quoted"] = ({ schema, name }) =>
    `${quoteIdentifier(schema)}.${quoteIdentifier(name)}`;

  return {
    dialect: "postgres",
    read,
    // Names the key columns, so that binary values in them stay as PostgreSQL writes them and can
    // find their row again.
    readRows: (sql, columns) => read(sql, keyOf(columns)),
    quoted,
    async tables() {
      return (await read(TABLES)).map(({ table_schema, table_name }) => ({
        schema: String(table_schema),
        name: String(table_name),
      }));
    },
    async columns(table) {
      // The information schema hides the key from an account that may only read. Tables that inherit
      // from this one may have the same keys once more, so it has none.
      const isInKey = `exists (
        select from pg_index
        where indrelid = ${textLiteral(quoted(table))}::regclass
          and indisprimary and ordinal_position = any(indkey)
          and not exists (
            select from pg_inherits join pg_class on oid = inhrelid
            where inhparent = indrelid and not relispartition))`;
      // The test for 'ALWAYS' covers both computed columns and identity columns that take no value
      // of their own. For an ordinary column it compares with 'NEVER' and null, which gives null,
      // and the mapping below turns that into false.
      const columns = await read(
        `select column_name, data_type, ${isInKey} as is_in_key, 'ALWAYS' in (is_generated, identity_generation) as is_generated from information_schema.columns where table_schema = ${textLiteral(table.schema)} and table_name = ${textLiteral(table.name)} order by ordinal_position`,
      );
      return columns.map(({ column_name, data_type, is_in_key, is_generated }) => ({
        name: String(column_name),
        type: String(data_type),
        key: Number(is_in_key),
        generated: is_generated === true,
      }));
    },
    async orderBy(asked, _table, columns) {
      if (!asked) return "";
      const names = columns.map(({ name }) => name);
      const ordering = chooseOrdering(asked, names, ROW_IDENTIFIER);
      // Gives undefined for a name outside the table's columns, such as "ctid".
      const typeOf = (name: string) => columns.find((column) => column.name === name)?.type;
      return (
        ordering && orderByClause(ordering, (name) => comparableInPostgres(name, typeOf(name)))
      );
    },
  };
}
