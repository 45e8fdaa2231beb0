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
import type { LiveAccess } from "./live-access";
import { createLocalStore } from "./local-store";
import type { PlaceDatabases } from "./place-databases";
import { createSqliteHelpers } from "./sqlite-helpers";
import { createStatementRunner } from "./statement-runner";

const LIVE_SWEEP_EVERY_MS = 60_000;

type Needs = {
  resources: string;
  knownProjects: KnownProjects;
  patternOrNull: PatternOrNull;
  placeDatabases: PlaceDatabases;
  liveAccess: LiveAccess;
};

/** What the owner's app keeps: shown, changed, and asked by the assistant. */
export function createDataArea(needs: Needs): Area {
  const { resources, knownProjects, patternOrNull, placeDatabases, liveAccess } = needs;
  const sqliteHelpers = createSqliteHelpers({
    program: join(resources, "core", "sqlite-helper.js"),
  });
  const localStore = createLocalStore({ knownProjects, patternOrNull, sqliteHelpers });
  const dataConsole = createDataConsole();
  const runStatement = createStatementRunner(localStore, dataConsole);

  let liveSweeps: NodeJS.Timeout | undefined;

  return {
    async start() {
      // An opening that Korvel could not close before it ended.
      void liveAccess.sweep("all");
      liveSweeps = setInterval(() => liveAccess.sweep("idle"), LIVE_SWEEP_EVERY_MS);
    },
    channels: (registry) =>
      registerData(registry, {
        localStore,
        placeDatabases,
        liveAccess,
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
    async quit() {
      clearInterval(liveSweeps);
      sqliteHelpers.close();
      await liveAccess.sweep("all");
    },
  };
}
