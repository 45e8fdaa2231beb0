import type { PaneTab as PaneTabState } from "../../../shared/contract/pane";
import { createListeners } from "../../../shared/listeners";
import { t } from "../../../shared/texts/lookup";
import type {
  Bounds,
  ContentGuard,
  HistoryStep,
  ShellWebView,
  ShellWebViews,
  ShellWindow,
} from "../../shell/shell";
import { describeError } from "../describe-error";
import { createPaneGuard } from "../window/navigation-guard";
import { createPageLog } from "./page-log";
import { mayAct, typedWebAddress } from "./web-address";

const PANE_PARTITION = "persist:korvel-browser";
const ASSISTANT_PARTITION = "korvel-assistant";
/** The network error of a load that a newer one replaced. */
const ABORTED = -3;
/** A page script that never ends must not keep the assistant's next commands waiting for ever. */
const PAGE_LIMIT_MS = 60_000;
/** Some pages never end loading. */
const LOADING_LIMIT_MS = 15_000;

/** "app" shows the owner's app; the others are named after who opened them. */
export type TabKind = "app" | "owner" | "assistant";
/** Who sends a tab somewhere. */
export type Driver = "owner" | "assistant" | "korvel";
type Needs = {
  id: string;
  kind: TabKind;
  webViews: ShellWebViews;
  window: ShellWindow;
  openAddress: (address: string) => Promise<void>;
  windowAsked: ContentGuard["windowAsked"];
  /** Something changed that the window shows of this tab. */
  changed: () => void;
};
export type PaneTab = ReturnType<typeof createPaneTab>;

/** One page of the browser pane. Only the app's tab and the assistant's own tabs keep a log. */
export function createPaneTab(needs: Needs) {
  const { id, kind, webViews, window, openAddress, windowAsked } = needs;
  const log = createPageLog();
  const changes = createListeners();
  const changed = changes.tell;
  changes.add(needs.changed);
  let hasPage = false;
  let navigations = 0;
  let bounds: Bounds = { x: 0, y: 0, width: 0, height: 0 };
  /** The load that was last asked for, while it is under way. */
  let trip: { address: string; staysHere: boolean } | null = null;

  const guard = createPaneGuard(windowAsked);
  const view: ShellWebView = webViews.create(window, {
    partition: kind === "assistant" ? ASSISTANT_PARTITION : PANE_PARTITION,
    guard: {
      windowAsked,
      allowsNavigation: (address) => isOnTrack(address) && guard.allowsNavigation(address),
      allowsRedirect: (address) => isOnTrack(address) && guard.allowsRedirect(address),
    },
    cancelWord: () => t("components.common.cancel"),
  });
  const worthRemembering = (address: string) => {
    return kind === "assistant" || (kind === "app" && mayAct(address));
  };

  view.onNavigated(({ isSameDocument }) => {
    hasPage = true;
    navigations++;
    if (kind === "app" && !isSameDocument && !mayAct(view.address())) log.forgetWhatThePageSaid();
    changed();
  });
  view.onLoadFailed(({ code, isMainFrame }) => {
    if (!isMainFrame || code === ABORTED) return;
    hasPage = false;
    changed();
  });
  view.onLoadingChange(changed);
  view.onTitleChange(changed);
  view.onConsoleMessage(({ level, text, frameAddress }) => {
    if (worthRemembering(frameAddress)) log.notePrinted(level, text);
  });
  view.onRequest(({ id: request, method, address, isNavigation, frameAddress }) => {
    if (worthRemembering(isNavigation ? address : frameAddress)) {
      log.noteAsked(request, method, address);
    }
  });
  view.onRequestEnd(({ id: request, status }) => log.noteCompleted(request, status));
  view.onDownload((address) => {
    // Nobody waits for the other browser, and only the owner can see whether it opened.
    if (kind !== "assistant" && mayAct(address)) openAddress(address).catch(() => {});
  });

  function isOnTrack(address: string): boolean {
    if (!trip?.staysHere || mayAct(address)) return true;
    console.error("[korvel] the browser was not taken off this computer", address);
    return false;
  }

  async function travel(by: Driver, address: string, start: () => Promise<void>): Promise<void> {
    // In the owner's tab nothing may lead the assistant on to the internet.
    const mine = { address, staysHere: kind === "app" && by === "assistant" };
    trip = mine;
    try {
      await start();
    } catch (error) {
      // That a newer one took its place is no failure.
      if (trip === mine) {
        console.error("[korvel] the browser could not load", address, describeError(error));
      }
    }
    if (trip !== mine) return;
    trip = null;
    changed();
  }

  /** Whether a load was started, which says nothing about a page arriving. */
  function go(typed: string, by: Driver = "owner"): boolean {
    const address = typedWebAddress(typed);
    if (address === null) return false;
    // What is there was left by an app that has ended since.
    if (by === "korvel") hasPage = false;
    travel(by, address, () => view.load(address));
    return true;
  }

  function reload(by: Driver = "owner"): void {
    travel(by, view.address(), view.reload);
  }

  function step(to: HistoryStep, by: Driver = "owner"): void {
    const address = view.addressAt(to);
    if (address !== null) travel(by, address, () => view.step(to));
  }

  function isLoading(): boolean {
    return trip !== null || view.isLoading();
  }

  /** Waits for the page that the tab is on its way to, and until it is all there. */
  function hasLoaded(): Promise<void> {
    return new Promise((resolve) => {
      const end = () => {
        clearTimeout(timer);
        remove();
        resolve();
      };
      const look = () => isLoading() || end();
      const timer = setTimeout(end, LOADING_LIMIT_MS);
      const remove = changes.add(look);
      look();
    });
  }

  function place(next: Bounds): void {
    bounds = next;
    view.setBounds(next);
  }

  /** Keeps the corner where it is. */
  function resize(width: number, height: number): void {
    place({ ...bounds, width, height });
  }

  function state(): PaneTabState {
    return {
      id,
      title: view.title(),
      // As in any address bar: where the tab is going, not where it still is.
      address: trip?.address ?? view.address(),
      loading: isLoading(),
      app: kind === "app",
      hasPage,
    };
  }

  return {
    id,
    kind,
    log,
    go,
    reload,
    step,
    hasLoaded,
    place,
    resize,
    state,
    address: view.address,
    addressAt: view.addressAt,
    hasPage: () => hasPage,
    navigations: () => navigations,
    inPage: (script: string) => view.run(script, AbortSignal.timeout(PAGE_LIMIT_MS)),
    capture: () => view.capture(AbortSignal.timeout(PAGE_LIMIT_MS)),
    setVisible: view.setVisible,
    setBackground: view.setBackground,
    onCloseAsked: view.onCloseAsked,
    isClosed: view.isClosed,
    close: view.close,
  };
}
