import { type DataConsole, dataConsoleChangedEvent } from "../../../shared/contract/data-console";
import type { LocalDbRunResult } from "../../../shared/contract/local-db";
import type { TableRef } from "../../../shared/contract/tables";
import { MAX_CELL_LENGTH } from "../../../shared/data-limits";
import type { ShellWindow } from "../../shell/shell";
import { describeError } from "../describe-error";
import { pushTo } from "../ipc/push";

const NO_CONSOLE: DataConsole = {
  projectId: null,
  table: null,
  onTheConsole: false,
  sql: "",
  answer: null,
  filters: [],
  revision: 0,
};

/** What is left out stays as it is. */
type Change = Partial<Omit<DataConsole, "projectId" | "revision">>;
export type DataConsoleKeeper = ReturnType<typeof createDataConsole>;

/**
 * What Your data shows, for the owner and the assistant alike. It belongs to the project that was on
 * screen last, and a change for another project is dropped.
 */
export function createDataConsole() {
  let now = NO_CONSOLE;
  let screen: ShellWindow | null = null;

  function watching(projectId: string): void {
    if (now.projectId !== projectId) become({ ...NO_CONSOLE, projectId });
  }

  function change(projectId: string, change: Change): boolean {
    if (now.projectId !== null && now.projectId !== projectId) return false;
    // The filters belong to their table.
    const isSameTable = change.table === undefined || isSame(change.table, now.table);
    const filters = isSameTable ? now.filters : [];
    become({ ...now, filters, ...change, projectId });
    return true;
  }

  /** The screen hears of a change before whoever made it is answered, or fast typing loses letters. */
  function become(next: DataConsole): void {
    now = { ...next, revision: now.revision + 1 };
    if (!screen) return;
    pushTo(screen, dataConsoleChangedEvent, now).catch((error) =>
      console.error("[korvel] Your data could not be told what changed", describeError(error)),
    );
  }

  /** Drops the answer when the owner has gone to another project meanwhile. */
  function showAnswer(projectId: string, answer: LocalDbRunResult): boolean {
    if (now.projectId !== projectId) return false;
    return change(projectId, { answer: asShown(answer), onTheConsole: true });
  }

  function attachDataConsole(window: ShellWindow): void {
    screen = window;
    window.onClosed(() => {
      if (screen === window) screen = null;
    });
  }

  return {
    state: () => now,
    whose: () => now.projectId,
    sqlNow: () => now.sql,
    watching,
    change,
    show: (projectId: string, table: TableRef) => change(projectId, { table, onTheConsole: false }),
    putSql: (projectId: string, sql: string) => change(projectId, { sql, onTheConsole: true }),
    showAnswer,
    attachDataConsole,
  };
}

function isSame(one: TableRef | null, other: TableRef | null): boolean {
  return one?.schema === other?.schema && one?.name === other?.name;
}

/** The whole console goes to the screen with every letter that is typed, so long values come cut. */
function asShown(answer: LocalDbRunResult): LocalDbRunResult {
  if (answer.state !== "rows") return answer;
  const cut = (value: unknown) => {
    const text = typeof value === "object" && value !== null ? JSON.stringify(value) : value;
    const isLong = typeof text === "string" && text.length > MAX_CELL_LENGTH;
    return isLong ? text.slice(0, MAX_CELL_LENGTH + 1) : value;
  };
  const rows = answer.rows.map((row) =>
    Object.fromEntries(Object.entries(row).map(([column, value]) => [column, cut(value)])),
  );
  return { ...answer, rows };
}
