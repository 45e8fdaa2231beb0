import { join } from "node:path";
import { dataCommandSchema } from "../../../shared/contract/assistant";
import type { Area } from "../area";
import { commandFamily } from "../assistant/command-family";
import type { PatternOrNull } from "../pattern/area";
import type { KnownProjects } from "../projects/known-projects";
import { registerData } from "./channels";
import { createDataCommands } from "./data-commands";
import { createDataConsole } from "./data-console";
import { createDataEdits } from "./data-edits";
import { createLocalStore } from "./local-store";
import { createPlaceDatabases } from "./place-databases";
import { createSqliteHelpers } from "./sqlite-helpers";
import { createStatementRunner } from "./statement-runner";

type Needs = { resources: string; knownProjects: KnownProjects; patternOrNull: PatternOrNull };

/** What the owner's app keeps: shown, changed, and asked by the assistant. */
export function createDataArea({ resources, knownProjects, patternOrNull }: Needs): Area {
  const sqliteHelpers = createSqliteHelpers({
    program: join(resources, "core", "sqlite-helper.js"),
  });
  const localStore = createLocalStore({ knownProjects, patternOrNull, sqliteHelpers });
  const placeDatabases = createPlaceDatabases({ patternOrNull });
  const dataConsole = createDataConsole();
  const runStatement = createStatementRunner(localStore, dataConsole);

  return {
    channels: (registry) =>
      registerData(registry, {
        localStore,
        placeDatabases,
        dataEdits: createDataEdits({ localStore, placeDatabases }),
        dataConsole,
        runStatement,
      }),
    commands: commandFamily(
      dataCommandSchema.options,
      createDataCommands({ patternOrNull, localStore, dataConsole, runStatement }),
    ),
    windowOpened: dataConsole.attachDataConsole,
    projectShown: (project) => project && dataConsole.watching(project.id),
    quit: async () => sqliteHelpers.close(),
  };
}
