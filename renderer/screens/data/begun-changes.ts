import { useStore } from "zustand";
import { createStore } from "zustand/vanilla";
import type { Row, TableRef } from "../../../shared/contract/tables";
import type { Store } from "./table-queries";

const STORAGE_KEY = "korvel.begun-changes";

/** What stands in the box of a column and is not saved. */
export type TypedBox = { column: string; text: string; isEmpty: boolean };
/** A field's box knows what stood there when the owner began. */
export type FieldBox = TypedBox & { seen?: unknown };
type BegunField = { box: FieldBox; row: Row; place: number; key: Record<string, string> };
type BegunChanges = { newRow: readonly TypedBox[]; field: BegunField | null };

const NOTHING: BegunChanges = { newRow: [], field: null };

/** By table: it waits while the owner looks at something else, and also while Korvel is closed. */
const begun = createStore<{ [table: string]: BegunChanges | undefined }>(readKept);
begun.subscribe(keep);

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

function readKept() {
  try {
    return JSON.parse(localStorage.getItem(STORAGE_KEY) ?? "{}");
  } catch {
    return {};
  }
}

function keep(all: object): void {
  try {
    localStorage.setItem(STORAGE_KEY, JSON.stringify(all));
  } catch {
    // It waits for as long as the page lives.
  }
}
