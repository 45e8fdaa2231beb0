import type { Protocol } from "devtools-protocol";
import { createListeners } from "../../../shared/listeners";
import type { BrowserProcess } from "../browser-process";
import type { Session } from "../pipe-client";
import type { WebViewSettings } from "../shell";
import { createDocumentGuard, type DocumentGuard } from "./document-guard";
import { createPageRest, type PageRest } from "./page-rest";

export type PanePage = {
  targetId: string;
  session: Session;
  /** Of a frame of another site, or of a worker. */
  sessionOf: (sessionId: string) => Session;
  rest: PageRest;
  onDownload: (hear: (download: { frameId: string; url: string }) => void) => () => void;
  onGone: (hear: () => void) => void;
  close: () => void;
};

/** The pages of a browser that has none but those that are opened here. */
export function createPanePages({ browser, session, hasEnded }: BrowserProcess) {
  const pages = new Map<string, { allows: DocumentGuard; tellGone: () => void }>();
  const contexts = new Map<string, Promise<string | undefined>>();
  const downloads = createListeners<[{ frameId: string; url: string }]>();
  let lastOpening: Promise<unknown> = Promise.resolve();

  browser.on("Browser.downloadWillBegin", downloads.tell);
  browser.on("Target.targetCreated", async ({ targetInfo: { targetId } }) => {
    await lastOpening;
    // A page has opened it, and was told so elsewhere.
    if (!pages.has(targetId)) closeTarget(targetId);
  });
  browser.on("Target.targetCrashed", ({ targetId }) => closeTarget(targetId));
  browser.on("Target.targetDestroyed", ({ targetId }) => leave(targetId));
  hasEnded.then(() => {
    for (const targetId of [...pages.keys()]) leave(targetId);
  });
  browser.on("Fetch.requestPaused", async (paused) => {
    const { requestId } = paused;
    if (await mayLoad(paused)) browser.tell("Fetch.continueRequest", { requestId });
    else browser.tell("Fetch.failRequest", { requestId, errorReason: "Aborted" });
  });
  browser.tell("Fetch.enable", { patterns: [{ resourceType: "Document" }] });
  browser.tell("Target.setDiscoverTargets", {
    discover: true,
    filter: [{ type: "page" }, { exclude: true }],
  });

  async function mayLoad(paused: Protocol.Fetch.RequestPausedEvent): Promise<boolean> {
    const { frameId, request, networkId: id, redirectedRequestId } = paused;
    const page = pages.get(frameId);
    if (page) return page.allows({ id, request, isRedirect: redirectedRequestId !== undefined });
    // Either a frame within a page, or a window that a page has opened.
    const target = await browser
      .ask("Target.getTargetInfo", { targetId: frameId })
      .catch(() => null);
    return target?.targetInfo.type !== "page";
  }

  function closeTarget(targetId: string): void {
    browser.tell("Target.closeTarget", { targetId });
  }

  function leave(targetId: string): void {
    const page = pages.get(targetId);
    pages.delete(targetId);
    page?.tellGone();
  }

  /** What is kept on disk belongs to the browser's own context. */
  function contextOf(partition: string): Promise<string | undefined> {
    const known = contexts.get(partition);
    if (known) return known;
    const made = partition.startsWith("persist:")
      ? Promise.resolve(undefined)
      : browser.ask("Target.createBrowserContext").then((context) => context.browserContextId);
    const closed = made.then((browserContextId) => {
      const behavior = { behavior: "deny", eventsEnabled: true, browserContextId } as const;
      browser.tell("Browser.setDownloadBehavior", behavior);
      browser.tell("Browser.grantPermissions", { permissions: [], browserContextId });
      return browserContextId;
    });
    contexts.set(partition, closed);
    return closed;
  }

  async function openPage({ partition, guard }: WebViewSettings): Promise<PanePage> {
    const browserContextId = await contextOf(partition);
    const allows = createDocumentGuard(guard);
    const gone = createListeners();
    const opening = browser
      // In one window only one page would be drawn.
      .ask("Target.createTarget", { url: "about:blank", newWindow: true, browserContextId })
      .then(({ targetId }) => {
        pages.set(targetId, { allows, tellGone: gone.tell });
        return targetId;
      });
    lastOpening = Promise.allSettled([lastOpening, opening]);
    const targetId = await opening;
    const { sessionId } = await browser.ask("Target.attachToTarget", { targetId, flatten: true });
    const page = session(sessionId);
    page.on("Network.requestWillBeSent", (asked) => {
      const { type, frameId, request, requestId: id, redirectResponse } = asked;
      if (type !== "Document" || frameId !== targetId) return;
      // A service worker may answer in place of the site, and nothing holds that back. Only an answer
      // that it has at hand is quicker than this.
      const isRedirect = redirectResponse !== undefined;
      if (!allows({ id, request, isRedirect })) page.tell("Page.stopLoading");
    });
    return {
      targetId,
      session: page,
      rest: createPageRest(page),
      sessionOf: session,
      onDownload: downloads.add,
      onGone: gone.add,
      close: () => closeTarget(targetId),
    };
  }

  return { openPage };
}
