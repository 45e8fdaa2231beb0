import { type ChildProcess, fork } from "node:child_process";
import { once } from "node:events";
import { getLanguage } from "../../../shared/texts/lookup";
import { LocalDbError, ValueNotTaken } from "./local-db-error";
import type { Reader } from "./reader";
import type { SqliteAnswer, SqliteOperation, SqliteRequest } from "./sqlite-messages";
import { STATEMENT_TIMEOUT_MS } from "./statement-timeout";

/** To start a helper takes longer than most answers. */
const IDLE_MS = 60_000;

export type SqliteHelpers = ReturnType<typeof createSqliteHelpers>;

/**
 * Reads SQLite files in processes of their own, each of which does one thing at a time. One that
 * takes too long is ended, and nothing else waits for it.
 */
export function createSqliteHelpers({ program }: { program: string }) {
  /** Each with the timer that ends it while it has nothing to do. */
  const helpers = new Map<ChildProcess, NodeJS.Timeout | null>();

  function readerOf(file: string): Reader {
    return {
      listTables: () => ask(file, { name: "listTables" }),
      listColumns: (argument) => ask(file, { name: "listColumns", argument }),
      describe: (argument) => ask(file, { name: "describe", argument }),
      listRows: (argument) => ask(file, { name: "listRows", argument }),
      run: (argument) => ask(file, { name: "run", argument }),
    };
  }

  async function ask<Value>(file: string, operation: SqliteOperation): Promise<Value> {
    const helper = takeHelper();
    const request = { file, language: getLanguage(), operation };
    const answer = await answerOf<Value>(helper, request);
    if (helpers.has(helper)) {
      helpers.set(
        helper,
        setTimeout(() => helper.kill("SIGKILL"), IDLE_MS),
      );
    }
    if (answer.ok) return answer.value;
    if ("notTaken" in answer) {
      throw new ValueNotTaken(answer.notTaken.column, answer.notTaken.example);
    }
    throw new LocalDbError(answer.reason, answer.detail);
  }

  function takeHelper(): ChildProcess {
    // One that has been told to end is there for another moment.
    const free = [...helpers].find(([{ killed }, rest]) => rest !== null && !killed);
    const [helper, rest] = free ?? [start(), null];
    if (rest) clearTimeout(rest);
    helpers.set(helper, null);
    return helper;
  }

  function start(): ChildProcess {
    const helper = fork(program, {
      execArgv: [],
      serialization: "advanced",
      // The helper ends when its input does.
      stdio: ["pipe", "ignore", "inherit", "ipc"],
    });
    helper.once("exit", () => {
      clearTimeout(helpers.get(helper) ?? undefined);
      helpers.delete(helper);
    });
    return helper;
  }

  function close(): void {
    for (const helper of helpers.keys()) helper.kill("SIGKILL");
  }

  return { readerOf, close };
}

async function answerOf<Value>(
  helper: ChildProcess,
  request: SqliteRequest,
): Promise<SqliteAnswer<Value>> {
  const waiting = new AbortController();
  let isLate = false;
  const timer = setTimeout(() => {
    isLate = true;
    helper.kill("SIGKILL");
  }, STATEMENT_TIMEOUT_MS);

  try {
    helper.send(request);
    const hasEnded = once(helper, "exit", waiting).then((): [SqliteAnswer<Value>] => [
      {
        ok: false,
        reason: "query-failed",
        detail: isLate ? `it took longer than ${STATEMENT_TIMEOUT_MS / 1000} seconds` : undefined,
      },
    ]);
    const [answer] = await Promise.race([once(helper, "message", waiting), hasEnded]);
    return answer;
  } finally {
    clearTimeout(timer);
    waiting.abort();
  }
}
