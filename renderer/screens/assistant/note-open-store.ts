import { useStore } from "zustand";
import { createStore } from "zustand/vanilla";

type NoteOpenState = {
  /** A note link that was pressed in a terminal: the link as printed, and when. */
  request: { linkText: string; at: number } | null;
  /** Why the last one could not be opened, until the owner has seen it. */
  trouble: { sentence: string; at: number } | null;
  ask: (linkText: string) => void;
  taken: () => void;
  couldNotOpen: (sentence: string) => void;
  troubleSeen: () => void;
};

function createNoteOpenStore() {
  return createStore<NoteOpenState>((set) => ({
    request: null,
    trouble: null,
    ask: (linkText) => set({ request: { linkText, at: Date.now() }, trouble: null }),
    taken: () => set({ request: null }),
    couldNotOpen: (sentence) => set({ trouble: { sentence, at: Date.now() } }),
    troubleSeen: () => set({ trouble: null }),
  }));
}

export const noteOpenStore = createNoteOpenStore();

export function useNoteOpen<Part>(select: (state: NoteOpenState) => Part): Part {
  return useStore(noteOpenStore, select);
}
