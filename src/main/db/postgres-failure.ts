import { hasErrorCode } from "../error-code";
import { messageOf } from "../message-of";
import { scrub } from "./connection-secrets";
import { LocalDbError, type LocalDbReason } from "./local-db-error";

/** The system's codes and PostgreSQL's; the last of the first row stands for a missing socket. */
const REASONS: readonly [LocalDbReason, readonly string[]][] = [
  [
    "server-unreachable",
    ["ECONNREFUSED", "ENOTFOUND", "EAI_AGAIN", "EHOSTUNREACH", "ETIMEDOUT", "ENOENT"],
  ],
  ["sign-in-rejected", ["28P01", "28000"]],
  ["database-missing", ["3D000"]],
  ["table-gone", ["42P01"]],
  ["permission-denied", ["42501"]],
];
/** The client's own failures have no codes. */
const TIMED_OUT = /timeout expired|connection terminated due to connection timeout/i;
const NO_PASSWORD = /client password must be/i;

/** What a failure of the server, of the way to it or of the client says to the owner. */
export function postgresFailure(
  cause: unknown,
  otherwise: LocalDbReason,
  secrets: readonly string[],
): LocalDbError {
  if (cause instanceof LocalDbError) return cause;
  const message = messageOf(cause);
  if (TIMED_OUT.test(message)) return new LocalDbError("server-unreachable");
  if (NO_PASSWORD.test(message)) return new LocalDbError("sign-in-rejected");
  const [reason] = REASONS.find(([, codes]) => hasErrorCode(cause, codes)) ?? [];
  return reason ? new LocalDbError(reason) : new LocalDbError(otherwise, scrub(message, secrets));
}
