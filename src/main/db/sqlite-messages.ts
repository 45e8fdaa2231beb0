/*
 * Shapes the question that goes to a helper process about one database file and the answer that
 * comes back; the operation's name decides which argument travels with it.
 */
import type { FilteredTable, PageOfRows, TableRef } from "../../../shared/contract/tables";
import type { Lang } from "../../../shared/texts/languages";
import type { LocalDbReason } from "./local-db-error";

/** What a helper process can do with a database file. */
export type SqliteOperation =
  | { name: "listTables" }
  | { name: "listColumns"; argument: TableRef }
  | { name: "describe"; argument: FilteredTable }
  | { name: "listRows"; argument: PageOfRows }
  | { name: "run"; argument: string };

export type SqliteRequest = { file: string; language: Lang; operation: SqliteOperation };

/**
 * Both failures carry `ok: false`, so only the presence of `reason` or `notTaken` tells them
 * apart.
 */
export type SqliteAnswer<Value = unknown> =
  | { ok: true; value: Value }
  | { ok: false; reason: LocalDbReason; detail?: string }
  | { ok: false; notTaken: { column: string; example: string } };
