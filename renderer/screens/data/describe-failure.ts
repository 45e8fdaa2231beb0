/*
 * Turns a failure, told apart by its state, into a sentence for the owner. The place picks the
 * schema and the wording: "local" goes to one switch, any other place to the other. Some sentences
 * also name the file, server, database or column, and a few end with the database's own message,
 * which withDetail adds.
 */
import type { DataWhere } from "../../../shared/contract/data-edits";
import { type LocalDbFailure, localDbFailureSchema } from "../../../shared/contract/local-db";
import { type PlaceDbFailure, placeDbFailureSchema } from "../../../shared/contract/place-data";
import { t } from "../../../shared/texts/lookup";

/** Why the data could not be read or changed. Each place fails in its own words. */
export function describeFailure(where: DataWhere, failure: { state: string }): string {
  // The argument is typed only as having a state, so the schema of the place checks the rest. A
  // failure that does not fit makes parse throw, so where must be the place that the failure came
  // from.
  return where === "local"
    ? describeLocalDbFailure(localDbFailureSchema.parse(failure))
    : describePlaceDbFailure(placeDbFailureSchema.parse(failure));
}

/**
 * Callers that already hold a typed local failure can come here directly and skip the parse.
 */
export function describeLocalDbFailure(failure: LocalDbFailure): string {
  // There is no default, so a state added to the union without a case here is a type error: the
  // function must return a string.
  switch (failure.state) {
    case "nothing-to-open":
      return t("panes.local.failure.nothingToOpen");
    case "file-missing":
      return t("panes.local.failure.fileMissing", { file: failure.file });
    case "file-permission-denied":
      return t("panes.local.failure.filePermissionDenied", { file: failure.file });
    case "not-a-database":
      return t("panes.local.failure.notADatabase", { file: failure.file });
    // The second name is built from the first: "app.db" gives "app.db-journal".
    case "journal-names-file":
      return t("panes.local.failure.journalNamesFile", {
        file: failure.file,
        journal: `${failure.file}-journal`,
      });
    // Host "localhost" with port 5432 reads "localhost:5432", and with a null port just
    // "localhost". A null host gives the sentence without an address, even if a port is known.
    case "server-unreachable": {
      const { host, port } = failure;
      if (host === null) return t("panes.local.failure.serverUnreachable");
      const address = port === null ? host : `${host}:${port}`;
      return t("panes.local.failure.serverUnreachableAt", { address });
    }
    // This case and the next two name the database only when it is known. Null has a sentence of
    // its own, so no gap is left in the text.
    case "sign-in-rejected":
      return failure.database === null
        ? t("panes.local.failure.signInRejected")
        : t("panes.local.failure.signInRejectedFor", { database: failure.database });
    case "database-missing":
      return failure.database === null
        ? t("panes.local.failure.databaseMissing")
        : t("panes.local.failure.databaseMissingNamed", { database: failure.database });
    case "account-not-allowed":
      return failure.database === null
        ? t("panes.local.failure.accountNotAllowed")
        : t("panes.local.failure.accountNotAllowedNamed", { database: failure.database });
    case "table-gone":
      return t("panes.local.failure.tableGone");
    case "cannot-open":
      return withDetail(t("panes.local.failure.cannotOpen"), failure.detail);
    case "query-failed":
      return withDetail(t("panes.local.failure.queryFailed"), failure.detail);
    case "value-not-taken":
      return t("panes.local.failure.valueNotTaken", {
        column: failure.column,
        example: failure.example,
      });
    case "unknown-column":
      return t("panes.failure.unknownColumn");
    case "several-statements":
      return t("panes.local.failure.severalStatements");
    case "nothing-to-run":
      return t("panes.local.failure.nothingToRun");
    case "statement-too-long":
      return t("panes.local.failure.statementTooLong");
  }
}

/**
 * Several states share their names with local ones but have other texts, and the sentences here
 * name no host or database. Only the unknown column reads the same in both.
 */
function describePlaceDbFailure(failure: PlaceDbFailure): string {
  switch (failure.state) {
    case "not-set-up":
      return t("panes.place.failure.notSetUp");
    case "cli-missing":
      return t("panes.place.failure.cliMissing");
    case "cli-unknown":
      return t("panes.place.failure.cliUnknown");
    case "cannot-open":
      return withDetail(t("panes.place.failure.cannotOpen"), failure.detail);
    case "railway-refused":
      return t("panes.place.failure.railwayRefused");
    case "live-private":
      return t("panes.place.failure.livePrivate");
    case "server-unreachable":
      return t("panes.place.failure.serverUnreachable");
    case "sign-in-rejected":
      return t("panes.place.failure.signInRejected");
    case "database-missing":
      return t("panes.place.failure.databaseMissing");
    case "account-not-allowed":
      return t("panes.place.failure.accountNotAllowed");
    case "table-gone":
      return t("panes.place.failure.tableGone");
    case "unknown-column":
      return t("panes.failure.unknownColumn");
    case "query-failed":
      return withDetail(t("panes.place.failure.queryFailed"), failure.detail);
    case "nothing-to-open":
      return t("panes.place.failure.nothingToOpen");
  }
}

/** The database's own words come last. */
export function withDetail(sentence: string, detail: string | undefined): string {
  // An empty detail counts as absent, like undefined, and leaves the sentence unchanged.
  return detail ? t("panes.detail.said", { sentence, detail }) : sentence;
}
