import { useStore } from "zustand";
import { createStore } from "zustand/vanilla";
import type { VersionWords } from "./save-form";

type BegunVersion = { isNaming: boolean; words: VersionWords };

const NOTHING: BegunVersion = { isNaming: false, words: { title: "", description: "" } };

/** By project: what the owner has begun to write waits while they look at something else. */
const begun = createStore<{ [projectId: string]: BegunVersion | undefined }>(() => ({}));

export function useBegunVersion(projectId: string) {
  const version = useStore(begun, (all) => all[projectId] ?? NOTHING);

  function change(news: Partial<BegunVersion>): void {
    begun.setState((all) => ({ [projectId]: { ...(all[projectId] ?? NOTHING), ...news } }));
  }

  return { ...version, change, finish: () => change(NOTHING) };
}
