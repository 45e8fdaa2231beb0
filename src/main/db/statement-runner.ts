import type { LocalDbRunResult } from "../../../shared/contract/local-db";
import type { DataConsoleKeeper } from "./data-console";
import type { LocalStore } from "./local-store";

export type RunStatement = ReturnType<typeof createStatementRunner>;

/** Runs what the owner or the assistant has written, and shows the answer in Your data. */
export function createStatementRunner(localStore: LocalStore, dataConsole: DataConsoleKeeper) {
  /** The statement is asked for when its database has been found, which can take a while. */
  return async (projectId: string, statement: () => string): Promise<LocalDbRunResult> => {
    const used = await localStore.withLocalDatabase(projectId, (reader) => reader.run(statement()));
    const answer = used.ok ? used.value : used.failure;
    dataConsole.showAnswer(projectId, answer);
    return answer;
  };
}
