import type { z } from "zod";
import type {
  DataChangeResult,
  DataWhere,
  dataEditFieldChannel,
  dataInsertRowChannel,
} from "../../../shared/contract/data-edits";
import { insertStatement, targetOf, updateStatement } from "./change-statements";
import type { LocalStore } from "./local-store";
import type { PlaceDatabases } from "./place-databases";
import type { Reader } from "./reader";
import type { Dialect } from "./row-filters";

type Needs = { localStore: LocalStore; placeDatabases: PlaceDatabases };
type Change = (reader: Reader, dialect: Dialect) => Promise<DataChangeResult>;
export type DataEdits = ReturnType<typeof createDataEdits>;

/** Changes a field or adds a row, wherever the data on screen is kept. It takes effect at once. */
export function createDataEdits({ localStore, placeDatabases }: Needs) {
  async function withWritableStore(
    projectId: string,
    where: DataWhere,
    change: Change,
  ): Promise<DataChangeResult> {
    const used =
      where === "local"
        ? await localStore.withLocalDatabase(projectId, change)
        : await placeDatabases.withRailwayPlaceDatabase(projectId, where, (reader) =>
            change(reader, "postgres"),
          );
    return used.ok ? used.value : { state: "failed", failure: used.failure };
  }

  function editField(edit: z.infer<typeof dataEditFieldChannel.input>): Promise<DataChangeResult> {
    return withWritableStore(edit.projectId, edit.where, async (reader, dialect) => {
      const target = await targetOf(reader, edit.schema, edit.table);
      const statement = updateStatement(target, edit, dialect);
      if (!statement.ok) return { state: statement.why };
      const result = await reader.run(statement.sql);
      const isGone = result.state === "changed" && result.changed === 0;
      return { state: isGone ? "row-gone" : "saved" };
    });
  }

  function insertRow(row: z.infer<typeof dataInsertRowChannel.input>): Promise<DataChangeResult> {
    return withWritableStore(row.projectId, row.where, async (reader, dialect) => {
      const target = await targetOf(reader, row.schema, row.table);
      const statement = insertStatement(target, row.values, dialect);
      if (!statement.ok) return { state: statement.why };
      await reader.run(statement.sql);
      return { state: "saved" };
    });
  }

  return { editField, insertRow };
}
