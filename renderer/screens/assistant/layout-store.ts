import { z } from "zod";
import { useStore } from "zustand";
import { createStore } from "zustand/vanilla";

const MAX_COLUMNS = 4;

export const layoutSchema = z.object({
  /** The terminals of all projects, side by side: the session ids of each column in tab order. */
  columns: z.string().array().array(),
  /** The column that receives new sessions. */
  focusedColumn: z.int(),
});

type LayoutState = z.infer<typeof layoutSchema> & {
  addPane: (sessionId: string) => void;
  splitRight: (sessionId: string) => void;
  closePane: (sessionId: string) => void;
  focusColumn: (index: number) => void;
};

export function createLayoutStore() {
  return createStore<LayoutState>((set) => ({
    columns: [],
    focusedColumn: 0,
    addPane: (sessionId) =>
      set(({ columns, focusedColumn }) =>
        columns.length === 0
          ? { columns: [[sessionId]], focusedColumn: 0 }
          : {
              columns: columns.map((column, index) =>
                index === focusedColumn ? [...column, sessionId] : column,
              ),
            },
      ),
    splitRight: (sessionId) =>
      set((state) => {
        const from = state.columns.findIndex((column) => column.includes(sessionId));
        const isAlone = state.columns[from]?.length === 1;
        if (from === -1 || isAlone || state.columns.length >= MAX_COLUMNS) return state;
        const columns = withoutSession(state.columns, sessionId);
        return { columns: columns.toSpliced(from + 1, 0, [sessionId]), focusedColumn: from + 1 };
      }),
    closePane: (sessionId) =>
      set((state) => {
        const columns = withoutSession(state.columns, sessionId);
        const last = Math.max(0, columns.length - 1);
        return { columns, focusedColumn: Math.min(state.focusedColumn, last) };
      }),
    focusColumn: (index) => set({ focusedColumn: index }),
  }));
}

export const layoutStore = createLayoutStore();

export function useLayout<Part>(select: (state: LayoutState) => Part): Part {
  return useStore(layoutStore, select);
}

/** The columns that still hold something once the session is gone. */
function withoutSession(columns: string[][], sessionId: string): string[][] {
  return columns
    .map((column) => column.filter((id) => id !== sessionId))
    .filter((column) => column.length > 0);
}

type ProjectColumn = { index: number; ids: string[] };

/** The columns as one project sees them, each with its place among those of all projects. */
export function scopeColumns(columns: string[][], ids: Set<string>): ProjectColumn[] {
  return columns
    .map((column, index) => ({ index, ids: column.filter((id) => ids.has(id)) }))
    .filter((column) => column.ids.length > 0);
}
