import type { LocalDbFailure } from "../../../shared/contract/local-db";
import { messageOf } from "../message-of";
import { scrub, secretsOf } from "./connection-secrets";
import type { LocalTarget } from "./local-database";
import { LocalDbError, ValueNotTaken } from "./local-db-error";

/** A reader's failure for the window. What tells the place comes from the project's settings. */
export function describeFailure(error: unknown, target: LocalTarget): LocalDbFailure {
  if (error instanceof ValueNotTaken) {
    return { state: "value-not-taken", column: error.column, example: error.example };
  }
  const isKnown = error instanceof LocalDbError;
  const reason = isKnown ? error.reason : "cannot-open";
  switch (reason) {
    case "cannot-open":
    case "query-failed": {
      const words = isKnown ? error.detail : messageOf(error);
      const secrets = target.kind === "postgres" ? secretsOf(target.connectionString) : [];
      return { state: reason, detail: words && scrub(words, secrets) };
    }
    case "permission-denied":
      return target.kind === "sqlite"
        ? { state: "file-permission-denied", file: target.file }
        : { state: "account-not-allowed", database: target.database };
    case "file-missing":
    case "not-a-database":
    case "journal-names-file":
      return { state: reason, file: target.kind === "sqlite" ? target.file : "" };
    case "server-unreachable": {
      const { host, port } = target.kind === "postgres" ? target : { host: null, port: null };
      return { state: reason, host, port };
    }
    case "sign-in-rejected":
    case "database-missing":
      return { state: reason, database: target.kind === "postgres" ? target.database : null };
    default:
      return { state: reason };
  }
}
