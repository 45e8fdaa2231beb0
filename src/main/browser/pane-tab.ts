import type { PaneTab as PaneTabState } from "../../../shared/contract/pane";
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

/** "app" shows the owner's app; the others are named after who opened them. */
export type TabKind = "app" | "owner" | "assistant";
type Driver = "owner" | "assistant";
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
  const { id, kind, webViews, window, openAddress, windowAsked, changed } = needs;
  const log = createPageLog();
  let hasPage = false;
  let navigations = 0;
  let bounds: Bounds = { x: 0, y: 0, width: 0, height: 0 };
  /** The load that the assistant asked for, while it is under way: it stays on this computer. */
  let heldLoad: symbol | null = null;

  const guard = createPaneGuard(windowAsked);
  const view: ShellWebView = webViews.create(window, {
    partition: kind === "assistant" ? ASSISTANT_PARTITION : PANE_PARTITION,
    guard: {
      windowAsked,
      allowsNavigation: (address) => isWithinHold(address) && guard.allowsNavigation(address),
      allowsRedirect: (address) => isWithinHold(address) && guard.allowsRedirect(address),
    },
  });
  const isLogged = (address: string) => {
    return kind === "assistant" || (kind === "app" && mayAct(address));
  };

  view.onNavigated(({ isSameDocument }) => {
    hasPage = true;
    navigations++;
    if (kind === "app" && !isSameDocument && !mayAct(view.address())) log.forget();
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
    if (isLogged(frameAddress)) log.notePrinted(level, text);
  });
  view.onRequest(({ id: request, method, address, isNavigation, frameAddress }) => {
    if (isLogged(isNavigation ? address : frameAddress)) log.noteAsked(request, method, address);
  });
  view.onRequestEnd(({ id: request, status }) => log.noteEnd(request, status));
  view.onDownload((address) => {
    // Nobody waits for the other browser, and only the owner can see whether it opened.
    if (kind !== "assistant" && mayAct(address)) openAddress(address).catch(() => {});
  });

  function isWithinHold(address: string): boolean {
    if (heldLoad === null || mayAct(address)) return true;
    console.error("[korvel] the browser was not taken off this computer", address);
    return false;
  }

  async function travel(by: Driver, start: () => Promise<void>, address: string): Promise<void> {
    const load = Symbol();
    heldLoad = kind === "app" && by === "assistant" ? load : null;
    try {
      await start();
    } catch (error) {
      console.error("[korvel] the browser could not load", address, describeError(error));
    } finally {
      if (heldLoad === load) heldLoad = null;
    }
  }

  /** Whether a load was started, which says nothing about a page arriving. */
  function go(typed: string, by: Driver = "owner"): boolean {
    const address = typedWebAddress(typed);
    if (address === null) return false;
    travel(by, () => view.load(address), address);
    return true;
  }

  function reload(by: Driver = "owner"): void {
    travel(by, view.reload, view.address());
  }

  function step(to: HistoryStep, by: Driver = "owner"): void {
    const address = view.addressAt(to);
    if (address !== null) travel(by, () => view.step(to), address);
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
      address: view.address(),
      loading: view.isLoading(),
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
    place,
    resize,
    state,
    address: view.address,
    addressAt: view.addressAt,
    hasPage: () => hasPage,
    navigations: () => navigations,
    run: (script: string) => view.run(script, AbortSignal.timeout(PAGE_LIMIT_MS)),
    capture: () => view.capture(AbortSignal.timeout(PAGE_LIMIT_MS)),
    setVisible: view.setVisible,
    setBackground: view.setBackground,
    isClosed: view.isClosed,
    close: view.close,
  };
}
