import { z } from "zod";
import type { DataCommand } from "../../../shared/contract/assistant";
import { rowFilterSchema, type TableRef } from "../../../shared/contract/tables";
import { textUpTo } from "../../../shared/contract/text";
import { MAX_SQL, MOST_FILTERS } from "../../../shared/data-limits";
import { tableLabel } from "../../../shared/table-label";
import { answer, nothing, oneText, taking } from "../assistant/command-arguments";
import { type RunCommand, refusal } from "../assistant/command-result";
import type { PatternOrNull } from "../pattern/area";
import type { DataConsoleKeeper } from "./data-console";
import {
  ANOTHER_PROJECT,
  DATA_USAGE,
  IN_THE_BOX,
  NO_FILTERS,
  NO_SUCH_TABLE,
  NO_TABLE_OPEN,
  NO_TABLES,
  NOTHING_TO_RUN,
  NOWHERE_KEPT,
  TOO_MANY_FILTERS,
  WHICH_TABLE,
} from "./data-sentences";
import { describeRun } from "./describe-run";
import { filterFrom, sayFilter } from "./filter-words";
import type { LocalStore } from "./local-store";
import { patternRefusal } from "./pattern-gate";
import type { RunStatement } from "./statement-runner";

type Needs = {
  patternOrNull: PatternOrNull;
  localStore: LocalStore;
  dataConsole: DataConsoleKeeper;
  runStatement: RunStatement;
};

/** The assistant works the owner's screen Your data, always on the database of this computer. */
export function createDataCommands(needs: Needs): RunCommand<DataCommand> {
  const { patternOrNull, localStore, dataConsole, runStatement } = needs;

  const commands = {
    tables: taking(nothing, async (_, projectId: string) => {
      const found = await findTables(projectId);
      if (!found.ok) return found.refused;
      return answer(found.tables.map(tableLabel).join("\n") || NO_TABLES);
    }),

    table: taking(oneText, async ([name], projectId: string) => {
      const found = await findTables(projectId);
      if (!found.ok) return found.refused;
      const [table, another] = pickTable(name, found.tables);
      if (!table) return refusal(NO_SUCH_TABLE);
      if (another) return refusal(WHICH_TABLE);
      const isShown = dataConsole.show(projectId, table);
      return isShown
        ? answer(`Your data is showing ${tableLabel(table)}`)
        : refusal(ANOTHER_PROJECT);
    }),

    filter: taking(z.string().array(), (words, projectId: string) => {
      if (words.length === 1 && words[0] === "clear") {
        dataConsole.change(projectId, { filters: [] });
        return answer(NO_FILTERS);
      }
      const asked = rowFilterSchema.safeParse(filterFrom(words));
      if (!asked.success) return refusal(DATA_USAGE.filter);
      const { table, filters } = dataConsole.state();
      if (!table) return refusal(NO_TABLE_OPEN);
      if (filters.length >= MOST_FILTERS) return refusal(TOO_MANY_FILTERS);

      const all = [...filters, asked.data];
      dataConsole.change(projectId, { filters: all });
      const shown = all.map(sayFilter).join(" and ");
      return answer(`Your data is showing ${tableLabel(table)} where ${shown}`);
    }),

    sql: taking(z.tuple([textUpTo(MAX_SQL)]), ([sql], projectId: string) => {
      dataConsole.putSql(projectId, sql);
      return answer(IN_THE_BOX);
    }),

    run: taking(nothing, async (_, projectId: string) => {
      if (dataConsole.sqlNow().trim() === "") return refusal(NOTHING_TO_RUN);
      // Until the database is found, the owner may have gone to another project with a box of its own.
      const inTheBox = () => (dataConsole.whose() === projectId ? dataConsole.sqlNow() : "");
      return describeRun(await runStatement(projectId, inTheBox));
    }),
  };

  async function findTables(projectId: string) {
    const found = await localStore.withLocalDatabase(projectId, (reader) => reader.listTables());
    if (found.ok) return { ok: true, tables: found.value } as const;
    const { state } = found.failure;
    const why =
      state === "nothing-to-open"
        ? NOWHERE_KEPT
        : `Korvel could not read what this project keeps: ${state}`;
    return { ok: false, refused: refusal(why) } as const;
  }

  return async function runDataCommand(command, args, _keep, projectId) {
    const refused = patternRefusal(await patternOrNull(projectId));
    if (refused !== null) return refusal(refused);
    if (command !== "tables" && dataConsole.whose() !== projectId) return refusal(ANOTHER_PROJECT);
    return (await commands[command](args, projectId)) ?? refusal(DATA_USAGE[command]);
  };
}

/** By the first way of naming a table that fits any: in full, as it is listed, without its schema. */
function pickTable(name: string, tables: readonly TableRef[]): TableRef[] {
  const ways = [
    (table: TableRef) => `${table.schema}.${table.name}`,
    tableLabel,
    (table: TableRef) => table.name,
  ];
  const found = ways.map((nameOf) => tables.filter((table) => nameOf(table) === name));
  return found.find((called) => called.length > 0) ?? [];
}
