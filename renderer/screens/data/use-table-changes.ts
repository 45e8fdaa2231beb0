/*
 * Sends an edited field or a new row to the core and turns the answer into a promise for the
 * caller. Both changes end in afterChange, which throws a sentence for any result but saved, and
 * otherwise has the tables read again before it resolves.
 */
import { useQueryClient } from "@tanstack/react-query";
import {
  type DataChangeResult,
  dataEditFieldChannel,
  dataInsertRowChannel,
} from "../../../shared/contract/data-edits";
import type { TableRef } from "../../../shared/contract/tables";
import { t } from "../../../shared/texts/lookup";
import { call } from "../../core";
import { describeFailure, withDetail } from "./describe-failure";
import { readTablesAgain, type Store } from "./table-queries";

export type NewValue = string | null;
type FieldEdit = { key: Record<string, string>; column: string; value: NewValue; seen: unknown };

/** Each change resolves when the screen shows it, or fails with the sentence for the owner. */
export function useTableChanges(store: Store, { schema, name }: TableRef) {
  const queryClient = useQueryClient();
  // Both calls carry the store's fields with the schema and table, so each message says by itself
  // where the change belongs.
  const target = { ...store, schema, table: name };

  async function afterChange(result: DataChangeResult): Promise<void> {
    if (result.state !== "saved") throw new Error(whyNotSaved(result, store));
    // Awaited, so that the caller hears of success after the reread and not before it.
    await readTablesAgain(queryClient, store);
  }

  return {
    editField: async (edit: FieldEdit) =>
      afterChange(await call(dataEditFieldChannel, { ...target, ...edit })),
    insertRow: async (values: Record<string, NewValue>) =>
      afterChange(await call(dataInsertRowChannel, { ...target, values })),
  };
}

function whyNotSaved(result: Exclude<DataChangeResult, { state: "saved" }>, { where }: Store) {
  switch (result.state) {
    case "no-key":
      return t("screens-data.change.noKey");
    case "row-gone":
      return t("screens-data.change.rowGone");
    case "unknown-column":
      return t("screens-data.change.unknownColumn");
    case "failed":
      // A failed query adds its own detail to the sentence; the other failures are worded by the
      // place the store stands for.
      if (result.failure.state === "query-failed") {
        return withDetail(t("screens-data.change.refused"), result.failure.detail);
      }
      return describeFailure(where, result.failure);
  }
}
