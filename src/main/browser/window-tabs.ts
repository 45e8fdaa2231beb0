import type { Bounds, ContentGuard } from "../../shell/shell";
import type { PaneTab, TabKind } from "./pane-tab";
import { closeTab, firstTabs, hasRoom, openTab, selectTab, type TabList } from "./tab-list";
import { isWebAddress, typedWebAddress } from "./web-address";

/** Has the tabs of the time before any project was opened. */
const NO_PROJECT = "";

type Needs = {
  makeTab: (kind: TabKind, windowAsked: ContentGuard["windowAsked"], id?: string) => PaneTab;
  /** Where the window wants the pane, or null while it hides it. */
  box: () => Bounds | null;
  /** Another list is on screen now, or another tab of it. */
  listChanged: () => void;
};
type Opening = { project?: string; from?: string; activate?: boolean; kind?: TabKind };
export type WindowTabs = ReturnType<typeof createWindowTabs>;

/**
 * The tabs of one window: a list for each project, all beginning with the one tab of the owner's
 * app. The pages of projects that are not on screen live on out of sight.
 */
export function createWindowTabs({ makeTab, box, listChanged }: Needs) {
  const tabs = new Map<string, PaneTab>();
  const lists = new Map<string, TabList>();
  let onScreen = NO_PROJECT;
  let app = add("app");

  function add(kind: TabKind, project?: string, id?: string): PaneTab {
    const tab = makeTab(
      kind,
      (address, disposition) => {
        const activate = disposition !== "background-tab";
        // Otherwise the assistant would reach the owner's sign-ins.
        const itsKind = kind === "assistant" ? "assistant" : "owner";
        if (!isWebAddress(address)) {
          console.error("[korvel] refused to open a tab for", address);
        } else if (!openATab(address, { project, from: tab.id, activate, kind: itsKind })) {
          console.error("[korvel] no room for another tab", address);
        }
      },
      id,
    );
    tab.onCloseAsked(() => close(tab.id));
    tabs.set(tab.id, tab);
    return tab;
  }

  /** An empty one takes its place, with no page to go back to. */
  function renewApp(): void {
    app.close();
    app = add("app", undefined, app.id);
    place();
  }

  /** Null when there is no room, or when the address leads nowhere on the web. */
  function openATab(
    address: string | null,
    { project = onScreen, from, activate = true, kind = "owner" }: Opening = {},
  ): PaneTab | null {
    const list = listFor(project);
    if (!hasRoom(list) || (address !== null && typedWebAddress(address) === null)) return null;
    const tab = add(kind, project);
    if (address !== null) tab.go(address);
    setListFor(project, openTab(list, tab.id, { from, activate }));
    return tab;
  }

  function close(id: string, project = onScreen): void {
    const list = listFor(project);
    const rest = closeTab(list, id);
    if (rest === list) return;
    tabs.get(id)?.close();
    tabs.delete(id);
    setListFor(project, rest);
  }

  function select(id: string, project = onScreen): void {
    setListFor(project, selectTab(listFor(project), id));
  }

  function switchProject(project: string): void {
    if (project === onScreen) return;
    onScreen = project;
    putOnScreen();
  }

  function listFor(project: string): TabList {
    return lists.get(project) ?? firstTabs(app.id);
  }

  function setListFor(project: string, list: TabList): void {
    lists.set(project, list);
    if (project === onScreen) putOnScreen();
  }

  function putOnScreen(): void {
    place();
    listChanged();
  }

  /** Shows the tab on screen where the window wants the pane, and hides all others. */
  function place(): void {
    const bounds = box();
    const shown = activeTabOf();
    if (bounds) shown.place(bounds);
    for (const tab of tabs.values()) tab.setVisible(bounds !== null && tab === shown);
  }

  function activeTabOf(project = onScreen): PaneTab {
    return tabs.get(listFor(project).active) ?? app;
  }

  /** In the order of the strip. */
  function tabsOf(project = onScreen): PaneTab[] {
    return listFor(project).order.flatMap((id) => tabs.get(id) ?? []);
  }

  return {
    /** The project whose list is on screen. */
    onScreen: () => onScreen,
    app: () => app,
    renewApp,
    openATab,
    close,
    select,
    switchProject,
    place,
    activeTabOf,
    tabsOf,
    all: () => [...tabs.values()],
  };
}
