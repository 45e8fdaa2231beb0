/*
 * Keeps the pane of one window at a time, and passes what the window and the assistant ask for on
 * to that pane's tabs. Calls reach the tabs through tabs(), so before attachBrowserPane, or once
 * the app's tab is closed, they change nothing there and state() describes an empty browser. News
 * flows the other way: a tab or the list of tabs reports a change, and tellTheWindow pushes a
 * whole new state. The box and the appearance live outside any window, so whatever is set early is
 * used by the next one that attaches.
 */
import {
  NOWHERE,
  type PaneBounds,
  type PaneState,
  paneNavigatedEvent,
} from "../../../shared/contract/pane";
import { type Appearance, PANE_BACKGROUND } from "../../../shared/window-chrome";
import type { Shell, ShellWindow } from "../../shell/shell";
import { pushTo } from "../ipc/push";
import type { LocalApps } from "../run/local-apps";
import { createAppFollower } from "./app-follower";
import { createAssistantDoor } from "./assistant-door";
import { createPaneTab } from "./pane-tab";
import { createWindowTabs, type WindowTabs } from "./window-tabs";

/** Pages are laid out for this size until the window has shown the pane for the first time. */
const FIRST_BOX = { x: 0, y: 0, width: 1024, height: 768 };

type Needs = Pick<Shell, "webViews" | "system"> & { localApps: LocalApps };
export type BrowserPane = ReturnType<typeof createBrowserPane>;

/** The browser beside the work. It belongs to the window, and does nothing while there is none. */
export function createBrowserPane({ webViews, system, localApps }: Needs) {
  let pane: { window: ShellWindow; tabs: WindowTabs } | null = null;
  let isShown = false;
  let box: PaneBounds | null = null;
  let appearance: Appearance | null = null;
  let lastTab = 0;

  // The app's tab can be closed while pane is still set, so callers ask here again instead of
  // holding on to the list. Without a pane the first test gives undefined, and the fallback turns
  // that into null.
  const tabs = () => (pane?.tabs.app().isClosed() ? null : (pane?.tabs ?? null));
  const follower = createAppFollower({ localApps, tabs, tellTheWindow });
  const forAssistant = createAssistantDoor({ tabs, follower, box: () => box });

  function attachBrowserPane(window: ShellWindow): void {
    isShown = false;
    const mine = createWindowTabs({
      // A default is worked out only when no id is passed, so a given id uses up no number. The
      // counter is shared by successive windows: if one ended at tab-3, the next begins at tab-4.
      makeTab(kind, windowAsked, id = `tab-${++lastTab}`) {
        const tab = createPaneTab({
          id,
          kind,
          webViews,
          window,
          openAddress: system.openAddress,
          windowAsked,
          changed: tellTheWindow,
        });
        tab.setBackground(background());
        tab.place(box ?? FIRST_BOX);
        return tab;
      },
      box: () => (isShown ? box : null),
      listChanged: tellTheWindow,
    });
    pane = { window, tabs: mine };

    window.onClosed(() => {
      // Another window may have attached since. Then pane belongs to that one, and the closing of
      // this window must not clear it or stop its following.
      if (tabs() === mine) {
        pane = null;
        follower.stopFollowing();
      }
      // Outside the condition, because a window that was replaced still has tabs of its own to
      // close.
      for (const tab of mine.all()) tab.close();
    });
  }

  function tellTheWindow(): void {
    if (pane) pushTo(pane.window, paneNavigatedEvent, state());
  }

  function state(): PaneState {
    const open = tabs();
    // The lists are made anew here, so no caller shares an array through NOWHERE.
    if (!open) return { ...NOWHERE, tabs: [], activeTab: null };
    const shown = open.activeTabOf();
    const { address, loading, hasPage } = shown.state();
    return {
      address,
      canGoBack: shown.addressAt("back") !== null,
      canGoForward: shown.addressAt("forward") !== null,
      loading,
      hasPage,
      ...follower.paneFacts(),
      tabs: open.tabsOf().map((tab) => tab.state()),
      activeTab: shown.id,
    };
  }

  /** A window that is still to come gets these bounds too. */
  function show({ x, y, width, height }: PaneBounds): void {
    // Layout can give fractions: an x of 10.4 becomes 10 and a width of 300.6 becomes 301. Box and
    // isShown must both be set before place(), as the tabs read them through box().
    box = {
      x: Math.round(x),
      y: Math.round(y),
      width: Math.round(width),
      height: Math.round(height),
    };
    isShown = true;
    tabs()?.place();
  }

  function hide(): void {
    isShown = false;
    tabs()?.place();
  }

  function background(): string {
    // Until paint has been called, the system is asked again for every tab that is made.
    return PANE_BACKGROUND[appearance ?? system.appearance()];
  }

  function paint(chosen: Appearance): void {
    appearance = chosen;
    for (const tab of tabs()?.all() ?? []) tab.setBackground(background());
  }

  /** Whether a load was started, which says nothing about a page arriving. */
  function go(address: string): boolean {
    const tab = tabs()?.activeTabOf();
    // The app's tab is steered through the follower, which also decides what that tab loads by
    // itself. Other tabs load directly, and without a pane the answer is false.
    return tab?.kind === "app" ? follower.drive(address, "owner") : Boolean(tab?.go(address));
  }

  function watchingProject(projectId: string): void {
    // The tabs switch first, because the follower looks at the same list.
    tabs()?.switchProject(projectId);
    follower.lookAtTheApp();
  }

  return {
    attachBrowserPane,
    state,
    show,
    hide,
    paint,
    go,
    back: () => tabs()?.activeTabOf().step("back"),
    forward: () => tabs()?.activeTabOf().step("forward"),
    reload: () => tabs()?.activeTabOf().reload(),
    newTab: (address: string | null) => Boolean(tabs()?.openATab(address)),
    closeTab: (id: string) => tabs()?.close(id),
    selectTab: (id: string) => tabs()?.select(id),
    watchingProject,
    follow: follower.follow,
    tryAgain: follower.tryAgain,
    forAssistant,
  };
}
