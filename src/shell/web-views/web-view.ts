import { createListeners } from "../../../shared/listeners";
import { isLoopbackHost } from "../../../shared/loopback";
import { createPageFrames } from "../page-frames";
import type { Session } from "../pipe-client";
import type { ConsoleMessage, ShellWebView, WebViewSettings } from "../shell";
import { answersSoon, endRestlessScript, endScript } from "./end-script";
import { listenToConsole } from "./page-console";
import { createPageRequests } from "./page-requests";
import { createPageTravels } from "./page-travels";
import { watchPage } from "./page-watch";
import type { PaneBrowser } from "./pane-browser";
import type { PanePage } from "./pane-pages";
import type { ViewSurface } from "./view-surface";
import { listenToWindowsAsked } from "./windows-asked";

type Needs = { browser: PaneBrowser; surface: ViewSurface; settings: WebViewSettings };

/** One page of the pane's browser. It is opened with the first load, and anew when it has ended. */
export function createWebView({ browser, surface, settings }: Needs): ShellWebView {
  const frames = createPageFrames();
  const travels = createPageTravels();
  const requests = createPageRequests(frames);
  const printed = createListeners<[ConsoleMessage]>();
  const downloaded = createListeners<[string]>();
  /** The sites where the owner has pressed something that has not led out of the page yet. */
  const pressedSites = new Set<string>();
  /** Whether the address on its way was asked for here, and not by the page before it. */
  let isAsked = false;
  let page: Promise<PanePage> | null = null;
  let isClosed = false;

  function thePage(): Promise<PanePage> {
    if (isClosed) return Promise.reject(new Error("The view is closed."));
    if (!page) {
      page = open();
      page.catch(() => {
        page = null;
      });
    }
    return page;
  }

  function takePress(frameId: string): boolean {
    return pressedSites.delete(frames.get(frameId)?.origin ?? "");
  }

  async function open(): Promise<PanePage> {
    const opened = await browser.openPage(settings);
    const { session, targetId } = opened;
    const stopHearing = opened.onDownload(({ frameId, url, keep }) => {
      const origin = frames.get(frameId)?.origin ?? "";
      if (!(frameId === targetId && isAsked) && !takePress(frameId)) return;
      if (!/^(blob|data):/.test(url)) downloaded.tell(url);
      else if (isLocal(origin) && isLocal(travels.address())) keep();
    });
    opened.onGone(() => {
      stopHearing();
      page = null;
    });
    travels.follow(opened);
    watchPage({
      page: opened,
      tellTitle: travels.setTitle,
      // What has stayed already is only to be heard of.
      tellExit: settings.guard.allowsNavigation,
      tellPress: (site) => pressedSites.add(site),
    });
    surface.attach(opened, settings.cancelWord);
    await listen(opened, session, targetId);
    return opened;
  }

  /** To the page itself, to each frame of another site, and to each worker. */
  async function listen(opened: PanePage, session: Session, owner: string): Promise<void> {
    const frameOf = frames.follow(session);
    session.on("Target.attachedToTarget", ({ sessionId, targetInfo: { type, targetId } }) => {
      const itsOwner = type === "iframe" ? targetId : owner;
      // It may be gone already.
      listen(opened, opened.sessionOf(sessionId), itsOwner).catch(() => {});
    });
    session.tell("Page.enable");
    listenToWindowsAsked({ session, takePress, tell: settings.guard.windowAsked });
    listenToConsole({ session, frameOf, owner: () => frames.get(owner), tell: printed.tell });
    requests.follow(session, owner);
    session.tell("Target.setAutoAttach", {
      autoAttach: true,
      waitForDebuggerOnStart: true,
      flatten: true,
      filter: [{ type: "iframe" }, { type: "worker" }, { exclude: true }],
    });
    // What loads now may go to another process, where only what has been answered here still holds.
    await session.ask("Runtime.enable");
    session.tell("Runtime.runIfWaitingForDebugger");
  }

  /** Does nothing where there is no page, or none could be opened. */
  async function endIn(end: (opened: PanePage) => void): Promise<void> {
    const opened = await page?.catch(() => null);
    if (opened) end(opened);
  }

  /** A new page takes the place of one that cannot be left. */
  async function pageToLeave(): Promise<{ session: Session; isNew: boolean }> {
    const opened = await thePage();
    const { session } = opened;
    // While a server leaves it waiting, the browser answers little, and asks for no page a second time.
    if (travels.isWaiting()) session.tell("Page.stopLoading");
    if (await endRestlessScript(session)) return { session, isNew: false };
    const gone = new Promise<void>((resolve) => opened.onGone(resolve));
    opened.close();
    await gone;
    return { session: (await thePage()).session, isNew: true };
  }

  /** In a new page only the address leads there. */
  function setOff(url: string, go?: (session: Session) => Promise<unknown>): Promise<void> {
    isAsked = true;
    return travels.setOff(
      async () => {
        const ready = await pageToLeave();
        // An app on this computer is being changed, however long its server says that a page will last.
        const cacheDisabled = isLocal(url);
        await answersSoon(ready.session.ask("Network.setCacheDisabled", { cacheDisabled }));
        return ready;
      },
      ({ session, isNew }) => (go && !isNew ? go(session) : session.ask("Page.navigate", { url })),
    );
  }

  travels.onNavigated(() => {
    isAsked = false;
  });

  const load = (url: string) => setOff(url);

  async function reload(): Promise<void> {
    const address = travels.address();
    if (address === "") return;
    if (!(await page)) return load(address);
    await setOff(address, (session) => session.ask("Page.reload"));
  }

  async function evaluate(expression: string): Promise<unknown> {
    const { session } = await thePage();
    const answer = session.ask("Runtime.evaluate", {
      expression,
      awaitPromise: true,
      returnByValue: true,
      userGesture: true,
    });
    // A page that is left takes its scripts along, just before the next one tells of itself.
    await answer.catch(travels.hasArrived);
    const { result, exceptionDetails } = await answer;
    await travels.hasTold();
    if (exceptionDetails) throw new Error(exceptionDetails.exception?.description);
    return result.value;
  }

  return {
    setBounds: surface.setBounds,
    setVisible: surface.setVisible,
    setBackground: surface.setBackground,
    onCloseAsked: surface.onCloseAsked,
    close() {
      if (isClosed) return;
      isClosed = true;
      surface.close();
      endIn((opened) => opened.close());
    },
    isClosed: () => isClosed,

    load,
    reload,
    async step(to) {
      const entry = travels.step(to);
      if (!entry || !(await page)) throw new Error(`There is nothing to go ${to} to.`);
      await setOff(entry.url, (session) => {
        return session.ask("Page.navigateToHistoryEntry", { entryId: entry.id });
      });
    },
    addressAt: (to) => travels.step(to)?.url ?? null,
    address: travels.address,
    title: travels.title,
    isLoading: travels.isLoading,

    run: (script, signal) =>
      unlessAborted(signal, evaluate(script), () => endIn(({ session }) => endScript(session))),
    capture: (signal) => {
      return unlessAborted(
        signal,
        thePage().then(({ rest }) => rest.takePicture()),
      );
    },

    onNavigated: travels.onNavigated,
    onLoadFailed: travels.onFailed,
    onLoadingChange: travels.onLoadingChange,
    onTitleChange: travels.onTitleChange,
    onConsoleMessage: printed.add,
    onRequest: requests.onAsked,
    onRequestEnd: requests.onEnded,
    onDownload: downloaded.add,
  };
}

function isLocal(address: string): boolean {
  return URL.canParse(address) && isLoopbackHost(new URL(address).hostname);
}

function unlessAborted<Value>(
  signal: AbortSignal,
  work: Promise<Value>,
  end = () => {},
): Promise<Value> {
  return new Promise((resolve, reject) => {
    const abort = () => {
      reject(signal.reason);
      end();
    };
    signal.addEventListener("abort", abort);
    work.then(resolve, reject).finally(() => signal.removeEventListener("abort", abort));
  });
}
