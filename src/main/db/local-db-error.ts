export type LocalDbReason =
  | "server-unreachable"
  | "sign-in-rejected"
  | "database-missing"
  | "permission-denied"
  | "table-gone"
  | "unknown-column"
  | "cannot-open"
  | "query-failed"
  | "statement-too-long"
  | "nothing-to-run"
  | "several-statements"
  | "file-missing"
  | "not-a-database"
  | "journal-names-file";

/** Why a database did not do what it was asked. The detail is its own words, without secrets. */
export class LocalDbError extends Error {
  override name = "LocalDbError";

  constructor(
    readonly reason: LocalDbReason,
    readonly detail?: string,
    cause?: unknown,
  ) {
    super(detail === undefined ? reason : `${reason}: ${detail}`, { cause });
  }
}

/** What the owner has typed is nothing that the column keeps. */
export class ValueNotTaken extends LocalDbError {
  override name = "ValueNotTaken";

  constructor(
    readonly column: string,
    readonly example: string,
  ) {
    super("query-failed", `${column} takes values such as ${example}`);
  }
}
