import { useStore } from "zustand";
import { createStore } from "zustand/vanilla";
import type { VersionWords } from "./save-form";

type BegunVersion = {
  isNaming: boolean;
  words: VersionWords;
  isSaving: boolean;
  /** Why it could not be saved. */
  failure: string | undefined;
};

const NOTHING: BegunVersion = {
  isNaming: false,
  words: { title: "", description: "" },
  isSaving: false,
  failure: undefined,
};

/** By project: what the owner has begun to write or to save waits while they look at something else. */
const begun = createStore<{ [projectId: string]: BegunVersion | undefined }>(() => ({}));

export function useBegunVersion(projectId: string) {
  const version = useStore(begun, (all) => all[projectId] ?? NOTHING);

  function change(news: Partial<BegunVersion>) {
    begun.setState((all) => ({ [projectId]: { ...(all[projectId] ?? NOTHING), ...news } }));
  }

  /** Once at a time. What was begun is over when the work has gone well. */
  async function save(work: (words: VersionWords) => Promise<void>): Promise<void> {
    const { isSaving, words } = begun.getState()[projectId] ?? NOTHING;
    if (isSaving) return;
    change({ isSaving: true, failure: undefined });
    try {
      await work(words);
      change(NOTHING);
    } catch (error) {
      const failure = error instanceof Error ? error.message : String(error);
      change({ isSaving: false, failure });
    }
  }

  return { ...version, change, save };
}
