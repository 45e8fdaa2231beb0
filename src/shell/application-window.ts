import type { Protocol } from "devtools-protocol";
import { createListeners } from "../../shared/listeners";
import type { Browser, BrowserPage } from "./browser";
import { guardPage } from "./guard-page";
import type { PageMessage } from "./page-messages";
import { createPageRoad, type PageRoad } from "./page-road";
import type { ContentGuard, Sender, ShellContents, ShellWindow, WindowSettings } from "./shell";

type Needs = {
  browser: Browser;
  bridgeScript: string;
  settings: WindowSettings;
  answer: (sender: Sender, channel: string, input: unknown) => Promise<unknown>;
};

export type ApplicationWindow = ReturnType<typeof createApplicationWindow>;

/** A window without tabs or an address bar, and the application's page in it. */
export function createApplicationWindow({ browser, bridgeScript, settings, answer }: Needs) {
  const loads = createListeners<[failure: Error | null]>();
  const readyToShow = createListeners();
  const fullScreenChanges = createListeners();
  const closed = createListeners();

  let isOpened = false;
  let isDestroyed = false;
  let hasFocus = false;
  let state: Protocol.Browser.WindowState = "normal";
  let page: BrowserPage | null = null;
  let road: PageRoad | null = null;
  let guard: ContentGuard | null = null;
  let lastAskedAddress = "";

  const contents: ShellContents = {
    guard(rules) {
      guard = rules;
    },
  };

  const window: ShellWindow = {
    async load(address) {
      const arrival = nextLoad();
      if (page) page.session.tell("Page.navigate", { url: address });
      else if (!isOpened) browser.openWindow(address, [`--window-size=${sizeOf(settings)}`]);
      isOpened = true;
      await arrival;
    },
    show() {
      if (state === "minimized") setState("normal");
    },
    focus: () => page?.session.tell("Page.bringToFront"),
    restore: () => setState("normal"),
    isMinimised: () => state === "minimized",
    isFullScreen: () => state === "fullscreen",
    isDestroyed: () => isDestroyed,
    // The window keeps the system's own title bar, which follows the system's colours.
    setTitleBarOverlay() {},
    push: (event, payload) => road?.push(event, payload) ?? Promise.resolve(),
    onReadyToShow: readyToShow.add,
    onFullScreenChange: fullScreenChanges.add,
    onClosed: closed.add,
  };

  function nextLoad(): Promise<void> {
    return new Promise((resolve, reject) => {
      const remove = loads.add((failure) => {
        remove();
        if (failure) reject(failure);
        else resolve();
      });
    });
  }

  /** Takes the page that the browser has opened for this window, while it still loads. */
  async function attach(opened: BrowserPage): Promise<void> {
    const { session, target, onGone } = opened;
    page = opened;
    onGone(close);
    if (guard) guardPage(session, target.targetId, guard);
    session.on("Page.windowOpen", ({ url }) => {
      lastAskedAddress = url;
    });
    road = createPageRoad({ session, bridgeScript, answer, hear });
    session.on("Page.frameNavigated", ({ frame }) => {
      if (frame.parentId !== undefined || frame.unreachableUrl === undefined) return;
      loads.tell(new Error(`The window could not load ${frame.unreachableUrl}`));
    });

    const isOpen = road.open();
    session.tell("Runtime.runIfWaitingForDebugger");
    await isOpen;
    // The first page of a new browser loads at once, and now and then it is there before the bridge.
    const { result } = await session.ask("Runtime.evaluate", {
      expression: "location.protocol !== 'about:' && typeof korvel === 'undefined'",
    });
    if (result.value) session.tell("Page.reload");
  }

  function hear(message: PageMessage): void {
    if (message.kind === "loaded") loads.tell(null);
    if (message.kind === "drawn") readyToShow.tell();
    if (message.kind === "navigation-refused") guard?.allowsNavigation(message.address);
    if (message.kind === "window-asked") guard?.windowAsked(message.address, message.disposition);
    if (message.kind === "window-changed") {
      hasFocus = message.hasFocus;
      readState();
    }
  }

  /** For a window that the page has got past the bridge, as by sending off a form. */
  function hasRefusedWindow(): void {
    guard?.windowAsked(lastAskedAddress, "other");
  }

  async function readState(): Promise<void> {
    const found = await page?.session.ask("Browser.getWindowForTarget").catch(() => null);
    const before = state;
    state = found?.bounds.windowState ?? state;
    if ((state === "fullscreen") !== (before === "fullscreen")) fullScreenChanges.tell();
  }

  async function setState(windowState: Protocol.Browser.WindowState): Promise<void> {
    const found = await page?.session.ask("Browser.getWindowForTarget").catch(() => null);
    if (!found) return;
    state = windowState;
    page?.session.tell("Browser.setWindowBounds", {
      windowId: found.windowId,
      bounds: { windowState },
    });
  }

  function close(): void {
    if (isDestroyed) return;
    isDestroyed = true;
    hasFocus = false;
    road?.close();
    loads.tell(new Error("The window was closed before its page had loaded."));
    closed.tell();
  }

  return {
    window,
    contents,
    attach,
    close,
    hasRefusedWindow,
    hasFocus: () => hasFocus,
    hasPage: (targetId: string) => page?.target.targetId === targetId,
  };
}

function sizeOf({ width, height }: WindowSettings): string {
  return `${width},${height}`;
}
