// Reads SQLite files for Korvel, one request after the other. This is a program of its own because
// SQLite holds up its thread until it has answered, and only ending the process ends a statement.
import { Worker } from "node:worker_threads";
import { setLanguage } from "../../../shared/texts/lookup";
import { LocalDbError, ValueNotTaken } from "./local-db-error";
import type { Reader } from "./reader";
import type { SqliteAnswer, SqliteOperation, SqliteRequest } from "./sqlite-messages";
import { createSqliteReader } from "./sqlite-reader";

// When Korvel has ended, nobody waits for an answer any more, and a thread at work would not hear of it.
const watch = `
  try { require("node:fs").readSync(0, Buffer.alloc(1)); } catch {}
  process.kill(process.pid, "SIGKILL");
`;
new Worker(watch, { eval: true });

process.on("message", async (request) => {
  process.send?.(await answer(request as SqliteRequest));
});

async function answer({ file, language, operation }: SqliteRequest): Promise<SqliteAnswer> {
  setLanguage(language);
  try {
    return { ok: true, value: await carryOut(createSqliteReader(file), operation) };
  } catch (error) {
    if (error instanceof ValueNotTaken) {
      return { ok: false, notTaken: { column: error.column, example: error.example } };
    }
    if (!(error instanceof LocalDbError)) throw error;
    return { ok: false, reason: error.reason, detail: error.detail };
  }
}

function carryOut(reader: Reader, operation: SqliteOperation): Promise<unknown> {
  switch (operation.name) {
    case "listTables":
      return reader.listTables();
    case "listColumns":
      return reader.listColumns(operation.argument);
    case "describe":
      return reader.describe(operation.argument);
    case "listRows":
      return reader.listRows(operation.argument);
    case "run":
      return reader.run(operation.argument);
  }
}
