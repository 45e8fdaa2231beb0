import type { LocalDbRunResult } from "../../../shared/contract/local-db";
import type {
  FilteredTable,
  PageOfRows,
  Row,
  TableDescription,
  TableRef,
} from "../../../shared/contract/tables";
import { MAX_ROWS, MAX_SQL } from "../../../shared/data-limits";
import { LocalDbError } from "./local-db-error";
import { statementShape } from "./statement-shape";

type RunResult = Extract<LocalDbRunResult, { state: "rows" | "changed" }>;

/** The one way to a project's database. Every operation opens it, does its work and closes it. */
export type Reader = {
  listTables(): Promise<TableRef[]>;
  listColumns(table: TableRef): Promise<TableDescription["columns"]>;
  /** The columns, and how many rows pass the filters. */
  describe(request: FilteredTable): Promise<TableDescription>;
  listRows(request: PageOfRows): Promise<Row[]>;
  /** Runs one statement as it stands, which takes effect at once. */
  run(sql: string): Promise<RunResult>;
};

/** One more than are shown tells that there are more. */
export const MOST_ROWS_READ = MAX_ROWS + 1;

export function runResult(rows: Row[], changed: number): RunResult {
  if (rows.length === 0) return { state: "changed", changed };
  return { state: "rows", rows: rows.slice(0, MAX_ROWS), more: rows.length > MAX_ROWS };
}

export function refuseUnlessOneStatement(sql: string): void {
  if (sql.length > MAX_SQL) throw new LocalDbError("statement-too-long");
  // SQLite stops reading there, and would run the first half.
  if (sql.includes("\0")) throw new LocalDbError("query-failed", "it contains a null byte");
  const shape = statementShape(sql);
  if (shape === "empty") throw new LocalDbError("nothing-to-run");
  if (shape === "several") throw new LocalDbError("several-statements");
}
