import type { LocalDbFailure, LocalDbRunResult } from "../../../shared/contract/local-db";
import { MAX_SQL } from "../../../shared/data-limits";
import { answer } from "../assistant/command-arguments";
import { type CommandResult, refusal } from "../assistant/command-result";
import { NOTHING_TO_RUN, NOWHERE_KEPT } from "./data-sentences";

/** What a statement has answered, as the assistant reads it: one line for each row. */
export function describeRun(result: LocalDbRunResult): CommandResult {
  if (result.state === "changed") {
    const { changed } = result;
    return answer(changed === 1 ? "that changed 1 row" : `that changed ${changed} rows`);
  }
  if (result.state !== "rows") return refusal(describeFailedRun(result));

  const { rows, more } = result;
  const columns = Object.keys(rows[0] ?? {});
  const lines = rows.map((row) => columns.map((column) => printCell(row[column])));
  const rest = more ? [`[Korvel stopped at ${rows.length} rows; there are more.]`] : [];
  const table = [columns.map(printCell), ...lines].map((cells) => cells.join("\t"));
  return answer([...table, ...rest].join("\n"));
}

/** On one line, so that the cells of a row stay together. */
function printCell(value: unknown): string {
  if (value === null || value === undefined) return "";
  const text = typeof value === "string" ? value : JSON.stringify(value);
  return text.replace(/[\t\r\n]+/g, " ");
}

function describeFailedRun(failure: LocalDbFailure): string {
  switch (failure.state) {
    case "nothing-to-run":
      return NOTHING_TO_RUN;
    case "several-statements":
      return "Korvel ran nothing: that is more than one statement. Send them one at a time.";
    case "statement-too-long":
      return `Korvel ran nothing: a statement may be at most ${MAX_SQL} characters.`;
    case "nothing-to-open":
      return NOWHERE_KEPT;
    default:
      return `that did not run: ${reasonOf(failure)}`;
  }
}

type Failure = Exclude<
  LocalDbFailure,
  { state: "nothing-to-run" | "several-statements" | "statement-too-long" | "nothing-to-open" }
>;

function reasonOf(failure: Failure): string {
  switch (failure.state) {
    case "query-failed":
      return failure.detail || "the store would not say why";
    case "cannot-open":
      return failure.detail || "Korvel could not open where this project keeps information";
    case "value-not-taken":
      return `${failure.column} takes values such as ${failure.example}.`;
    case "table-gone":
      return "the table it names is not there.";
    case "unknown-column":
      return "a column it names is not there.";
    case "file-missing":
      return `the file this project keeps information in (${failure.file}) is not there.`;
    case "file-permission-denied":
      return `this computer will not let Korvel read ${failure.file}.`;
    case "not-a-database":
      return `${failure.file} is not a file Korvel knows how to read.`;
    case "journal-names-file":
      return `${failure.file}-journal, which lies beside it, would delete another file on this computer. The owner has to know before the app is started.`;
    case "server-unreachable":
      return "where this project keeps information did not answer. It is usually not running.";
    case "sign-in-rejected":
      return "the sign-in details saved in this project were refused.";
    case "database-missing":
      return "the place this project names does not exist on that server.";
    case "account-not-allowed":
      return "the account saved in this project is not allowed to.";
  }
}
