import { rm } from "node:fs/promises";
import { join } from "node:path";
import type { Protocol } from "devtools-protocol";
import { createListeners } from "../../../shared/listeners";
import type { BrowserProcess } from "../browser-process";
import type { Session } from "../pipe-client";
import type { WebViewSettings } from "../shell";
import { createDocumentGuard, type DocumentGuard } from "./document-guard";
import { letPageCopy } from "./page-copy";
import { createPageRest, type PageRest } from "./page-rest";

export type Download = {
  frameId: string;
  url: string;
  /** Without this word the browser drops it. */
  keep: () => void;
};

export type PanePage = {
  targetId: string;
  session: Session;
  /** Of a frame of another site, or of a worker. */
  sessionOf: (sessionId: string) => Session;
  rest: PageRest;
  onDownload: (hear: (download: Download) => void) => () => void;
  onGone: (hear: () => void) => void;
  close: () => void;
};

type Needs = BrowserProcess & {
  /** Where files of the owner's pages come to be. */
  scratch: string;
  keepFile: (file: string, suggestedName: string) => Promise<void>;
};

/** The pages of a browser that has none but those that are opened here. */
export function createPanePages({ browser, session, hasEnded, scratch, keepFile }: Needs) {
  const pages = new Map<string, { allows: DocumentGuard; tellGone: () => void }>();
  const contexts = new Map<string, Promise<string | undefined>>();
  const downloads = createListeners<[Download]>();
  /** The names of those that are being kept. */
  const keptAs = new Map<string, string>();
  let lastOpening: Promise<unknown> = Promise.resolve();

  browser.on("Browser.downloadWillBegin", ({ guid, frameId, url, suggestedFilename }) => {
    downloads.tell({ frameId, url, keep: () => keptAs.set(guid, suggestedFilename) });
    if (!keptAs.has(guid)) browser.tell("Browser.cancelDownload", { guid });
  });
  browser.on("Browser.downloadProgress", ({ guid, state }) => {
    if (state === "inProgress") return;
    const name = keptAs.get(guid);
    keptAs.delete(guid);
    if (state === "canceled") return;
    const file = join(scratch, guid);
    // A small one is there before the browser hears that nobody wants it.
    const settled = name === undefined ? rm(file) : keepFile(file, name);
    settled.catch((error) => {
      console.error("[korvel] a page's file could not be kept", error);
    });
  });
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
    const made = isOwners(partition)
      ? Promise.resolve(undefined)
      : browser.ask("Target.createBrowserContext").then((context) => context.browserContextId);
    const closed = made.then((browserContextId) => {
      browser.tell("Browser.setDownloadBehavior", {
        ...(isOwners(partition)
          ? { behavior: "allowAndName", downloadPath: scratch }
          : { behavior: "deny" }),
        eventsEnabled: true,
        browserContextId,
      });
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
    if (isOwners(partition)) letPageCopy(page);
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

/** What is kept on disk is the owner's. The assistant has pages of its own. */
function isOwners(partition: string): boolean {
  return partition.startsWith("persist:");
}
