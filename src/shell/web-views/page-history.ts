import { setTimeout as pause } from "node:timers/promises";
import type { Protocol } from "devtools-protocol";
import type { HistoryStep } from "../shell";
import type { PanePage } from "./pane-pages";

/** The browser hears of a move a moment later than the page, which tells of it first. */
const MOST_LOOKS = 100;
const BETWEEN_LOOKS_MS = 5;

type Here = { address: string; hasFailed: boolean };
type Entry = Protocol.Page.NavigationEntry;

/** Where a page may step to. An entry whose load has always failed is no page, and no step. */
export function createPageHistory({ session, onGone }: PanePage) {
  const pages = new Set<number>();
  let steps: { [step in HistoryStep]?: Entry } = {};
  let isGone = false;
  onGone(() => {
    isGone = true;
    steps = {};
  });

  /** Resolves when the history is that of the page that is there. */
  async function follow(here: () => Here): Promise<void> {
    for (let looks = 0; looks < MOST_LOOKS && !isGone; looks++) {
      if (looks > 0) await pause(BETWEEN_LOOKS_MS);
      // A page that is just being replaced has none to tell.
      const history = await session.ask("Page.getNavigationHistory").catch(() => null);
      const entry = history?.entries[history.currentIndex];
      const { address, hasFailed } = here();
      if (!history || entry?.url !== address) continue;

      if (!hasFailed) pages.add(entry.id);
      const isPage = ({ id }: Entry) => pages.has(id);
      steps = {
        back: history.entries.slice(0, history.currentIndex).findLast(isPage),
        forward: history.entries.slice(history.currentIndex + 1).find(isPage),
      };
      return;
    }
  }

  return { follow, step: (to: HistoryStep) => steps[to] };
}

export type PageHistory = ReturnType<typeof createPageHistory>;
