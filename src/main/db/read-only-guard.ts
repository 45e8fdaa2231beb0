/*
 * Judges by its wording whether a statement only reads, for PostgreSQL and SQLite. The text is
 * first neutralised by the rules of its engine, then refusalIn checks it against that engine's
 * list of writing words. The result is the key of a refusal, or null, which the assert functions
 * throw and isReadOnly turns into a yes or no.
 */
import type { TextKey } from "../../../shared/texts/catalogue";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { neutralise, neutraliseSqlite } from "./neutral-sql";
import { onlyStatementIn } from "./statement-shape";

const POSTGRES_WRITES =
  /\b(?:insert|update|delete|drop|alter|create|truncate|grant|revoke|copy|into)\b/i;
const SQLITE_WRITES =
  /\b(?:replace\s+into|insert|update|delete|drop|alter|create|truncate|grant|revoke|attach|detach|pragma|vacuum|reindex|analyze|begin|commit|rollback|savepoint|release|trigger)\b/i;

/** Lets only one statement pass, and only one that reads. */
export function assertReadOnly(sql: string): void {
  refuse(refusalOf(sql));
}

export function assertSqliteReadOnly(sql: string): void {
  refuse(refusalIn(neutraliseSqlite(sql), SQLITE_WRITES));
}

/** Whether PostgreSQL's guard lets a statement pass. A function that it calls can still write. */
export function isReadOnly(sql: string): boolean {
  return refusalOf(sql) === null;
}

function refuse(refusal: TextKey | null): void {
  if (refusal) throw hintError(t(refusal));
}

function refusalOf(sql: string): TextKey | null {
  return refusalIn(neutralise(sql), POSTGRES_WRITES);
}

/**
 * The first check that fails names the refusal. A lone semicolon is not blank, so it gets as far
 * as the check for select. A with passes that one, and the word list then catches a delete inside
 * it.
 */
function refusalIn(neutral: string, writes: RegExp): TextKey | null {
  if (neutral.trim() === "") return "main.sql.empty";
  const statement = onlyStatementIn(neutral);
  if (statement === null) return "main.sql.oneStatement";
  if (!/^(?:select|with)\b/i.test(statement)) return "main.sql.selectOnly";
  return writes.test(statement) ? "main.sql.writeKeyword" : null;
}
