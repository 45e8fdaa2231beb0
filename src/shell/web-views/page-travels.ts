import { setTimeout as pause } from "node:timers/promises";
import type { Protocol } from "devtools-protocol";
import { createListeners } from "../../../shared/listeners";
import type { HistoryStep } from "../shell";
import type { PanePage } from "./pane-pages";

const ABORTED = "net::ERR_ABORTED";
/** What the browser calls a load that ended for no reason that Korvel tells apart. */
const FAILED_CODE = -2;
const ABORTED_CODE = -3;
/** The browser hears of a move a moment later than the page, which tells of it first. */
const MOST_LOOKS = 100;
const BETWEEN_LOOKS_MS = 5;

/** A load that was asked for, until its end. */
type Travel = {
  /** The document that it will bring, or null when it moves within the one that is there. */
  document?: string | null;
  resolve: () => void;
  reject: (error: Error) => void;
};

type Entry = Protocol.Page.NavigationEntry;
type Steps = { [step in HistoryStep]?: Entry };

export type PageTravels = ReturnType<typeof createPageTravels>;

/** Where a view is, how it got there, and where it may step from there. */
export function createPageTravels() {
  const navigated = createListeners<[{ isSameDocument: boolean }]>();
  const failed = createListeners<[{ code: number; isMainFrame: boolean }]>();
  const loadingChanged = createListeners<[boolean]>();

  let address = "";
  let isLoading = false;
  let steps: Steps = {};
  let travel: Travel | null = null;
  let page: PanePage | null = null;
  /** Events wait for the history that belongs to them, and for one another. */
  let told: Promise<void> = Promise.resolve();

  /** Resolves when the page has arrived that the operation sets off for. */
  function setOff(start: () => Promise<unknown>): Promise<void> {
    travel?.reject(new Error("A newer load took the place of this one."));
    return new Promise((resolve, reject) => {
      travel = { resolve, reject };
      start().catch(reject);
    });
  }

  function follow(opened: PanePage): void {
    const { session, targetId } = opened;
    page = opened;
    let loading = "";
    let error = "";
    let hasFailed = false;
    const pages = new Set<number>();

    session.on("Page.frameStartedNavigating", ({ frameId, loaderId, navigationType }) => {
      if (frameId !== targetId) return;
      loading = loaderId;
      if (travel?.document !== undefined) return;
      const isSameDocument = /sameDocument/i.test(navigationType);
      if (travel) travel.document = isSameDocument ? null : loaderId;
    });
    session.on("Page.frameNavigated", ({ frame }) => {
      if (frame.id !== targetId) return;
      const { loaderId, unreachableUrl, url, urlFragment = "" } = frame;
      address = unreachableUrl ?? url + urlFragment;
      hasFailed = unreachableUrl !== undefined;
      const end = hasFailed
        ? () => fail(loaderId, error)
        : () => {
            navigated.tell({ isSameDocument: false });
            arrive(loaderId);
          };
      afterwards(end);
    });
    session.on("Page.navigatedWithinDocument", ({ frameId, url }) => {
      if (frameId !== targetId) return;
      address = url;
      afterwards(() => {
        navigated.tell({ isSameDocument: true });
        arrive(null);
      });
    });
    session.on("Network.loadingFailed", ({ requestId, type, errorText }) => {
      if (type !== "Document") return;
      if (requestId !== loading) failed.tell({ code: codeOf(errorText), isMainFrame: false });
      else if (errorText === ABORTED) afterwards(() => fail(requestId, errorText));
      // The browser's own page about it is still to come.
      else error = errorText;
    });
    session.on("Page.frameStartedLoading", ({ frameId }) => {
      if (frameId === targetId) afterwards(() => setLoading(true));
    });
    session.on("Page.frameStoppedLoading", ({ frameId }) => {
      if (frameId === targetId) afterwards(() => setLoading(false));
    });

    function afterwards(tell: () => void): void {
      told = told.then(readHistory).then(tell);
    }

    async function readHistory(): Promise<void> {
      for (let looks = 0; looks < MOST_LOOKS && page === opened && address; looks++) {
        if (looks > 0) await pause(BETWEEN_LOOKS_MS);
        // A page that is just being replaced has none to tell.
        const history = await session.ask("Page.getNavigationHistory").catch(() => null);
        const here = history?.entries[history.currentIndex];
        if (!history || here?.url !== address) continue;

        // An entry whose load has always failed is no page, so no step leads there.
        if (!hasFailed) pages.add(here.id);
        const isPage = ({ id }: Entry) => pages.has(id);
        steps = {
          back: history.entries.slice(0, history.currentIndex).findLast(isPage),
          forward: history.entries.slice(history.currentIndex + 1).find(isPage),
        };
        return;
      }
    }
  }

  function arrive(document: string | null): void {
    if (travel?.document !== document) return;
    travel.resolve();
    travel = null;
  }

  function fail(document: string, errorText: string): void {
    failed.tell({ code: codeOf(errorText), isMainFrame: true });
    if (travel?.document !== document) return;
    travel.reject(new Error(errorText));
    travel = null;
  }

  function setLoading(next: boolean): void {
    if (next === isLoading) return;
    isLoading = next;
    loadingChanged.tell(next);
  }

  /** The page is gone, and its history with it. */
  function end(): void {
    page = null;
    told = told.then(() => {
      steps = {};
      setLoading(false);
      failed.tell({ code: FAILED_CODE, isMainFrame: true });
      travel?.reject(new Error("The page has ended."));
      travel = null;
    });
  }

  return {
    setOff,
    follow,
    end,
    /** Resolves when all that has happened by now has been told. */
    hasTold: () => told,
    address: () => address,
    step: (to: HistoryStep) => steps[to],
    isLoading: () => isLoading,
    onNavigated: navigated.add,
    onFailed: failed.add,
    onLoadingChange: loadingChanged.add,
  };
}

function codeOf(errorText: string): number {
  return errorText === ABORTED ? ABORTED_CODE : FAILED_CODE;
}
