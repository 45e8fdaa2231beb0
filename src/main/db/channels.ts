import { done } from "../../../shared/contract/answers";
import { dataConsoleChannel, dataConsoleSetChannel } from "../../../shared/contract/data-console";
import { dataEditFieldChannel, dataInsertRowChannel } from "../../../shared/contract/data-edits";
import {
  liveCloseChannel,
  liveKeepOpenChannel,
  liveOpenChannel,
  liveStatusChannel,
} from "../../../shared/contract/live";
import {
  localDbDescribeChannel,
  localDbDetectChannel,
  localDbRowsChannel,
  localDbRunChannel,
  localDbTablesChannel,
} from "../../../shared/contract/local-db";
import {
  placeDbDescribeChannel,
  placeDbRowsChannel,
  placeDbTablesChannel,
} from "../../../shared/contract/place-data";
import type { Registry } from "../ipc/registry";
import type { DataConsoleKeeper } from "./data-console";
import type { DataEdits } from "./data-edits";
import type { LiveAccess } from "./live-access";
import type { LocalStore, Use } from "./local-store";
import type { PlaceDatabases } from "./place-databases";
import type { RunStatement } from "./statement-runner";

type Needs = {
  localStore: LocalStore;
  placeDatabases: PlaceDatabases;
  liveAccess: LiveAccess;
  dataEdits: DataEdits;
  dataConsole: DataConsoleKeeper;
  runStatement: RunStatement;
};

export function registerData(registry: Registry, needs: Needs): void {
  const { liveAccess, dataEdits, dataConsole, runStatement } = needs;
  const { detect, withLocalDatabase } = needs.localStore;
  const { withRailwayPlaceDatabase } = needs.placeDatabases;

  registry.register(localDbDetectChannel, ({ projectId }) => detect(projectId));
  registry.register(localDbTablesChannel, async ({ projectId }) =>
    answerOf(
      await withLocalDatabase(projectId, async (reader) => ({
        state: "tables",
        tables: await reader.listTables(),
      })),
    ),
  );
  registry.register(localDbDescribeChannel, async ({ projectId, ...request }) =>
    answerOf(
      await withLocalDatabase(projectId, async (reader) => ({
        state: "described",
        description: await reader.describe(request),
      })),
    ),
  );
  registry.register(localDbRowsChannel, async ({ projectId, ...request }) =>
    answerOf(
      await withLocalDatabase(projectId, async (reader) => ({
        state: "rows",
        rows: await reader.listRows(request),
      })),
    ),
  );
  registry.register(localDbRunChannel, ({ projectId, sql }) => runStatement(projectId, () => sql));

  registry.register(placeDbTablesChannel, async ({ projectId, place }) =>
    answerOf(
      await withRailwayPlaceDatabase(projectId, place, async (reader, target) => ({
        state: "tables",
        target,
        tables: await reader.listTables(),
      })),
    ),
  );
  registry.register(placeDbDescribeChannel, async ({ projectId, place, ...request }) =>
    answerOf(
      await withRailwayPlaceDatabase(projectId, place, async (reader) => ({
        state: "described",
        description: await reader.describe(request),
      })),
    ),
  );
  registry.register(placeDbRowsChannel, async ({ projectId, place, ...request }) =>
    answerOf(
      await withRailwayPlaceDatabase(projectId, place, async (reader, target) => ({
        state: "rows",
        target,
        rows: await reader.listRows(request),
      })),
    ),
  );

  registry.register(dataEditFieldChannel, dataEdits.editField);
  registry.register(dataInsertRowChannel, dataEdits.insertRow);
  registry.register(dataConsoleChannel, async () => dataConsole.state());
  registry.register(dataConsoleSetChannel, async ({ projectId, ...change }) => {
    dataConsole.change(projectId, change);
    return done;
  });

  registry.register(liveStatusChannel, liveAccess.status);
  registry.register(liveOpenChannel, liveAccess.open);
  registry.register(liveCloseChannel, liveAccess.close);
  registry.register(liveKeepOpenChannel, liveAccess.keepOpen);
}

function answerOf<Value, Failure>(used: Use<Value, Failure>): Value | Failure {
  return used.ok ? used.value : used.failure;
}
