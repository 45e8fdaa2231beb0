/*
 * Turns the outcome of starting a history into a note, and tells whether that outcome is trouble.
 * Both go by `state` alone.
 */
import type { HistoryStart } from "../../../shared/contract/history";
import { t } from "../../../shared/texts/lookup";

export type HistoryNote = {
  line: string;
  /** Git's own words. */
  detail: string | null;
};

/** Null where nothing happened, and where the Versions screen tells the state by itself. */
export function describeKeepingHistory(outcome: HistoryStart): HistoryNote | null {
  switch (outcome.state) {
    case "started":
      return { line: t("screens-more.keep.started"), detail: null };
    case "inside-a-bigger-folder":
      return { line: t("screens-more.keep.inside"), detail: null };
    case "cannot-tell":
      return { line: t("screens-more.keep.couldNotTell"), detail: outcome.detail };
    case "could-not-start":
      return { line: t("screens-more.keep.couldNotStart"), detail: outcome.detail };
    // Named one by one, without a `default`, so that a state added to the contract shows up in
    // type checking as a path that returns nothing.
    case "already-keeping":
    case "folder-unavailable":
    case "cannot-run-git":
    case "folder-refused":
      return null;
  }
}

/**
 * Being inside a bigger folder gets a note too, but doesn't count as trouble.
 */
export function isTrouble({ state }: HistoryStart): boolean {
  return state === "could-not-start" || state === "cannot-tell";
}
