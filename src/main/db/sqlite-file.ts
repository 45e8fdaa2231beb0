import { constants as access, accessSync, statSync } from "node:fs";
import { pathToFileURL } from "node:url";
import { constants, DatabaseSync, type DatabaseSyncInstance } from "@photostructure/sqlite";
import type { Row } from "../../../shared/contract/tables";
import { isNotThere } from "../fs/is-not-there";
import { messageOf } from "../message-of";
import { LocalDbError, type LocalDbReason } from "./local-db-error";
import { rowMaker } from "./row";
import { sqliteCell } from "./sqlite-cell";
import { wouldDeleteAnotherFile } from "./sqlite-journal";

/** How long the owner's app may keep the file to itself. */
const LOCK_TIMEOUT_MS = 10_000;

const { SQLITE_SELECT, SQLITE_READ, SQLITE_FUNCTION, SQLITE_RECURSIVE, SQLITE_PRAGMA } = constants;
const READS = [SQLITE_SELECT, SQLITE_READ, SQLITE_FUNCTION, SQLITE_RECURSIVE];
/** SQLite's tables of places get these ready as soon as they are opened. None of them can run. */
const PREPARED_WRITES = [constants.SQLITE_INSERT, constants.SQLITE_UPDATE, constants.SQLITE_DELETE];
/** The last two are asked by SQLite's own virtual tables. */
const READING_PRAGMAS = ["table_xinfo", "table_list", "data_version", "page_size"];

/** SQLite's numbers for a damaged file, and for one that is no database or an encrypted one. */
const NOT_A_DATABASE = [11, 26];

type Mode = "read-only" | "as-typed";
type Wanted = { most?: number; key?: readonly string[] };
/** Gives the first rows of a statement's answer. One that changes something has changed it all. */
export type AskSqlite = (sql: string, wanted?: Wanted) => Row[];

/** Opens a database file that is there already, for one use. */
export async function withSqlite<Value>(
  file: string,
  mode: Mode,
  use: (ask: AskSqlite) => Promise<Value>,
): Promise<Value> {
  refuseUnlessSafe(file);
  const database = open(file, mode);
  try {
    return await use((sql, wanted) => rowsOf(database, sql, wanted));
  } catch (cause) {
    throw failure(cause, "query-failed");
  } finally {
    database.close();
  }
}

function refuseUnlessSafe(file: string): void {
  let isFile = false;
  try {
    isFile = statSync(file).isFile();
    accessSync(file, access.R_OK);
  } catch (cause) {
    throw new LocalDbError(isNotThere(cause) ? "file-missing" : "permission-denied");
  }
  if (!isFile) throw new LocalDbError("not-a-database");
  if (wouldDeleteAnotherFile(file)) throw new LocalDbError("journal-names-file");
}

function open(file: string, mode: Mode): DatabaseSyncInstance {
  let database: DatabaseSyncInstance | null = null;
  try {
    // Only an address can say that a missing file must not be made.
    database = new DatabaseSync(`${pathToFileURL(file)}?mode=rw`, {
      timeout: LOCK_TIMEOUT_MS,
      // Older databases have such texts in their own definitions.
      enableDoubleQuotedStringLiterals: true,
    });
    if (mode === "read-only") {
      database.exec("pragma query_only = on");
      database.setAuthorizer(authorizeReading);
    }
    // Until then nothing of the file has been read.
    database.prepare("select 1 from sqlite_master");
    return database;
  } catch (cause) {
    database?.close();
    throw failure(cause, "cannot-open");
  }
}

/** The lock behind the guard: whatever a statement is made of, here it changes nothing. */
function authorizeReading(action: number, name: string | null): number {
  const isHarmless =
    READS.includes(action) ||
    PREPARED_WRITES.includes(action) ||
    (action === SQLITE_PRAGMA && READING_PRAGMAS.includes(name ?? ""));
  return isHarmless ? constants.SQLITE_OK : constants.SQLITE_DENY;
}

function rowsOf(database: DatabaseSyncInstance, sql: string, wanted: Wanted = {}): Row[] {
  const { most = Number.POSITIVE_INFINITY, key = [] } = wanted;
  const statement = database.prepare(sql);
  // As a number an id above 2^53 would name another row.
  statement.setReadBigInts(true);
  statement.setReturnArrays(true);
  const names = statement.columns().map(({ name }) => name);
  const isKey = names.map((name) => key.includes(name));
  const rowOf = rowMaker(names);

  const rows: Row[] = [];
  for (const values of statement.iterate()) {
    rows.push(rowOf(names.map((_, index) => sqliteCell(values[index], isKey[index] ?? false))));
    if (rows.length === most) break;
  }
  return rows;
}

function failure(cause: unknown, otherwise: LocalDbReason): LocalDbError {
  if (cause instanceof LocalDbError) return cause;
  const code = cause instanceof Error && "errcode" in cause ? Number(cause.errcode) : 0;
  if (NOT_A_DATABASE.includes(code)) return new LocalDbError("not-a-database");
  return new LocalDbError(otherwise, messageOf(cause));
}
