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

/** Without the inner tables of search tables: a change there would ruin the search. */
const TABLES =
  "select name from pragma_table_list where schema = 'main' and type in ('table', 'virtual') and name not like 'sqlite_%' order by name";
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
    readRows(sql, columns) {
      // A text that holds a null byte would end there, and comes as bytes instead.
      const cells = columns.map(({ name }) => {
        const cell = quoteIdentifier(name);
        return `iif(instr(${cell}, char(0)), cast(${cell} as blob), ${cell}) as ${cell}`;
      });
      return read(`select ${cells.join(", ")} from (${sql})`, keyOf(columns));
    },
    async tables() {
      return (await read(TABLES)).map(({ name }) => ({ schema: "main", name: String(name) }));
    },
    async columns({ name }) {
      // "hidden" is 1 for what "select *" leaves out, and more for generated columns.
      const columns = await read(
        `select name, type, pk, hidden from pragma_table_xinfo(${textLiteral(name)}) where hidden <> 1`,
      );
      return columns.map(({ name, type, pk, hidden }) => ({
        name: String(name),
        type: String(type),
        key: Number(pk),
        generated: Number(hidden) > 0,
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
