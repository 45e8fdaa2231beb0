import { createListeners } from "../../../shared/listeners";
import type { HistoryStep } from "../shell";
import { createPageHistory, type PageHistory } from "./page-history";
import type { PanePage } from "./pane-pages";

const ABORTED = "net::ERR_ABORTED";
const ABORTED_CODE = -3;
/** What the browser calls a load that failed for no reason of its own. */
const FAILED_CODE = -2;

/** A load that was asked for, until its end. */
type Travel = {
  /** The document that it will bring, or null when it moves within the one that is there. */
  document?: string | null;
  resolve: () => void;
  reject: (error: Error) => void;
};

/** Where a view is, how it got there, and where it may step from there. */
export function createPageTravels() {
  const navigated = createListeners<[{ isSameDocument: boolean }]>();
  const failed = createListeners<[{ code: number; isMainFrame: boolean }]>();
  const loadingChanged = createListeners<[boolean]>();
  const titleChanged = createListeners();
  const ended = createListeners();

  let address = "";
  let title = "";
  let isLoading = false;
  let history: PageHistory | null = null;
  let travel: Travel | null = null;
  /** The same one, from its departure until the browser has told its document. */
  let departed: Travel | null = null;
  /** The document that is on its way, whoever has asked for it. */
  let coming: string | null = null;
  /** Changes are told one after another, a move only when its history is known. */
  let told: Promise<void> = Promise.resolve();

  /** Resolves when the page has arrived that `go` sets off for, unless a newer travel comes first. */
  function setOff<Ready>(
    prepare: () => Promise<Ready>,
    go: (ready: Ready) => Promise<unknown>,
  ): Promise<void> {
    travel?.reject(new Error("A newer load took the place of this one."));
    departed = null;
    return new Promise((resolve, reject) => {
      const mine: Travel = { resolve, reject };
      travel = mine;
      async function depart(): Promise<void> {
        const ready = await prepare();
        if (travel !== mine) return;
        departed = mine;
        await go(ready);
      }
      depart().catch(reject);
    });
  }

  function afterwards(tell: () => void | Promise<void>): void {
    told = told.then(tell).catch((error) => {
      console.error("[korvel] could not tell what a page did", error);
    });
  }

  function follow(page: PanePage): void {
    const { session, targetId } = page;
    const itsHistory = createPageHistory(page);
    history = itsHistory;
    let newest = { address: "", hasFailed: false };
    let error = "";

    function moveTo(next: string, hasFailed: boolean, tell: () => void): void {
      newest = { address: next, hasFailed };
      afterwards(() => itsHistory.follow(() => newest));
      afterwards(() => {
        address = next;
        tell();
      });
    }

    session.on("Page.frameStartedNavigating", ({ frameId, loaderId, navigationType }) => {
      if (frameId !== targetId) return;
      const document = /sameDocument/i.test(navigationType) ? null : loaderId;
      coming = document ?? coming;
      if (departed) departed.document = document;
      departed = null;
    });
    session.on("Page.frameNavigated", ({ frame }) => {
      if (frame.id !== targetId) return;
      const { loaderId, url, urlFragment = "", unreachableUrl } = frame;
      const hasFailed = unreachableUrl !== undefined;
      moveTo(unreachableUrl ?? url + urlFragment, hasFailed, () => {
        title = "";
        if (hasFailed) fail(loaderId, error);
        else arrive(loaderId);
      });
    });
    session.on("Page.navigatedWithinDocument", ({ frameId, url }) => {
      if (frameId === targetId) moveTo(url, newest.hasFailed, () => arrive(null));
    });
    session.on("Network.loadingFailed", ({ requestId, type, errorText }) => {
      if (type !== "Document") return;
      if (requestId !== coming) failed.tell({ code: codeOf(errorText), isMainFrame: false });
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
    page.onGone(() => {
      // One that has not set off yet will do so in the next page.
      const lost = travel === departed || travel?.document !== undefined ? travel : null;
      coming = null;
      afterwards(() => {
        setLoading(false);
        failed.tell({ code: FAILED_CODE, isMainFrame: true });
        lost?.reject(new Error("The page has ended."));
        ended.tell();
      });
    });
  }

  function setTitle(next: string): void {
    afterwards(() => {
      if (next === title) return;
      title = next;
      titleChanged.tell();
    });
  }

  function arrive(document: string | null): void {
    navigated.tell({ isSameDocument: document === null });
    end(document)?.resolve();
  }

  function fail(document: string, errorText: string): void {
    failed.tell({ code: codeOf(errorText), isMainFrame: true });
    end(document)?.reject(new Error(errorText));
  }

  /** Gives the load that was asked for, if it is the one that has ended. */
  function end(document: string | null): Travel | null {
    if (document === coming) coming = null;
    ended.tell();
    return travel?.document === document ? travel : null;
  }

  function setLoading(next: boolean): void {
    if (next === isLoading) return;
    isLoading = next;
    loadingChanged.tell(next);
  }

  /** Resolves when nothing is on its way any more. */
  async function hasArrived(): Promise<void> {
    while (coming) {
      await new Promise<void>((resolve) => {
        const remove = ended.add(() => {
          remove();
          resolve();
        });
      });
    }
  }

  return {
    setOff,
    follow,
    setTitle,
    /** Resolves when all that has happened by now has been told. */
    hasTold: () => told,
    hasArrived,
    address: () => address,
    title: () => title,
    step: (to: HistoryStep) => history?.step(to),
    isLoading: () => isLoading,
    /** Whether a server has been asked for a page that has not come yet. */
    isWaiting: () => coming !== null,
    onNavigated: navigated.add,
    onFailed: failed.add,
    onLoadingChange: loadingChanged.add,
    onTitleChange: titleChanged.add,
  };
}

function codeOf(errorText: string): number {
  return errorText === ABORTED ? ABORTED_CODE : FAILED_CODE;
}
