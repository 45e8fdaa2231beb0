import { z } from "zod";
import { useStore } from "zustand";
import { createStore } from "zustand/vanilla";
import { rowOf, rowSchema, type TableRef } from "../../../shared/contract/tables";
import { readStoredAs, writeStored } from "../../stored";
import type { Store } from "./table-queries";

const STORAGE_KEY = "korvel.begun-changes";

const typedBoxSchema = z.object({ column: z.string(), text: z.string(), isEmpty: z.boolean() });
/** What stands in the box of a column and is not saved. */
export type TypedBox = z.infer<typeof typedBoxSchema>;

const fieldBoxSchema = typedBoxSchema.extend({ seen: z.unknown().optional() });
/** A field's box knows what stood there when the owner began. */
export type FieldBox = z.infer<typeof fieldBoxSchema>;

const begunChangesSchema = z.object({
  newRow: typedBoxSchema.array(),
  field: z
    .object({
      box: fieldBoxSchema,
      row: rowSchema,
      place: z.int(),
      key: rowOf(z.string(), z.string()),
    })
    .nullable(),
});
type BegunChanges = z.infer<typeof begunChangesSchema>;

const NOTHING: BegunChanges = { newRow: [], field: null };

/** By table: it waits while the owner looks at something else, and also while Korvel is closed. */
const begun = createStore<{ [table: string]: BegunChanges | undefined }>(
  () => readStoredAs(STORAGE_KEY, z.record(z.string(), begunChangesSchema)) ?? {},
);
begun.subscribe((all) => writeStored(STORAGE_KEY, JSON.stringify(all)));

export function useBegunChanges({ projectId, where }: Store, { schema, name }: TableRef) {
  const table = JSON.stringify([projectId, where, schema, name]);
  const { newRow, field } = useStore(begun, (all) => all[table] ?? NOTHING);

  function change(news: Partial<BegunChanges>) {
    begun.setState((all) => {
      const now = { ...(all[table] ?? NOTHING), ...news };
      return { [table]: now.newRow.length > 0 || now.field ? now : undefined };
    });
  }

  /** By now the owner may have begun something else, which stays. */
  function forget(saved: BegunChanges["newRow" | "field"]) {
    const now = begun.getState()[table];
    if (now?.newRow === saved) change({ newRow: [] });
    if (now?.field === saved) change({ field: null });
  }

  return { newRow, field, change, forget };
}
