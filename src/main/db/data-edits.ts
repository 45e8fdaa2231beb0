import type { z } from "zod";
import type {
  DataChangeResult,
  DataWhere,
  dataEditFieldChannel,
  dataInsertRowChannel,
} from "../../../shared/contract/data-edits";
import { addRow, changeField } from "./change-table";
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

  function editField(input: z.infer<typeof dataEditFieldChannel.input>) {
    const { projectId, where, ...edit } = input;
    return withWritableStore(projectId, where, (reader, dialect) =>
      changeField(reader, dialect, edit),
    );
  }

  function insertRow(input: z.infer<typeof dataInsertRowChannel.input>) {
    const { projectId, where, ...row } = input;
    return withWritableStore(projectId, where, (reader, dialect) => addRow(reader, dialect, row));
  }

  return { editField, insertRow };
}
