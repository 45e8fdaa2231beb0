import type { TableRef } from "../../../shared/contract/tables";
import { chooseOrdering, orderByClause } from "./ordering";
import { assertSqliteReadOnly } from "./read-only-guard";
import { MOST_ROWS_READ, type Reader, refuseUnlessOneStatement, runResult } from "./reader";
import { quoteIdentifier, textLiteral } from "./sql-text";
import { type AskSqlite, withSqlite } from "./sqlite-file";
import {
  type Column,
  describeColumns,
  describeTable,
  keyOf,
  type OpenDatabase,
  readPage,
} from "./table-reading";

const TABLES =
  "select name from sqlite_master where type = 'table' and name not like 'sqlite_%' order by name";
const ROWID_SPELLINGS = ["rowid", "_rowid_", "oid"];

/** Holds up the thread until the file has answered, so it runs in a process of its own. */
export function createSqliteReader(file: string): Reader {
  const reading = <Value>(use: (database: OpenDatabase) => Promise<Value>) =>
    withSqlite(file, "read-only", (ask) => use(openDatabase(ask)));

  return {
    listTables: () => reading((database) => database.tables()),
    listColumns: (table) => reading((database) => describeColumns(database, table)),
    describe: (request) => reading((database) => describeTable(database, request)),
    listRows: (request) => reading((database) => readPage(database, request)),

    async run(sql) {
      refuseUnlessOneStatement(sql);
      return withSqlite(file, "as-typed", async (ask) => {
        const rows = ask(sql, { most: MOST_ROWS_READ });
        const [changed] = rows.length > 0 ? [] : ask("select changes() as n");
        return runResult(rows, Number(changed?.n ?? 0));
      });
    },
  };
}

function openDatabase(ask: AskSqlite): OpenDatabase {
  async function read(sql: string, key?: readonly string[]) {
    assertSqliteReadOnly(sql);
    return ask(sql, { key });
  }

  /** A table's row ids go by the first name that none of its columns has taken. */
  async function rowIdentifier({ name }: TableRef, columns: readonly Column[]): Promise<string[]> {
    const [found] = await read(
      `select wr from pragma_table_list where name = ${textLiteral(name)}`,
    );
    const isTaken = (spelling: string) =>
      columns.some((column) => column.name.toLowerCase() === spelling);
    const rowId = found?.wr === 1 ? undefined : ROWID_SPELLINGS.find((one) => !isTaken(one));
    return rowId === undefined ? keyOf(columns) : [rowId];
  }

  return {
    dialect: "sqlite",
    read,
    async tables() {
      return (await read(TABLES)).map(({ name }) => ({ schema: "main", name: String(name) }));
    },
    async columns({ name }) {
      // Unlike "table_info" it knows the generated columns; "hidden" marks what "select *" leaves out.
      const columns = await read(
        `select name, type, pk from pragma_table_xinfo(${textLiteral(name)}) where hidden <> 1`,
      );
      return columns.map(({ name, type, pk }) => ({
        name: String(name),
        type: String(type),
        key: Number(pk),
      }));
    },
    quoted: ({ name }) => quoteIdentifier(name),
    async orderBy(asked, table, columns) {
      const names = columns.map(({ name }) => name);
      const ordering = chooseOrdering(asked, names, await rowIdentifier(table, columns));
      return ordering && orderByClause(ordering);
    },
  };
}
