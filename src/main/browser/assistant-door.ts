import type { Bounds } from "../../shell/shell";
import type { KeepPicture } from "../assistant/command-result";
import type { AppFollower } from "./app-follower";
import type { PaneTab } from "./pane-tab";
import type { WindowTabs } from "./window-tabs";

type Needs = {
  tabs: () => WindowTabs | null;
  follower: AppFollower;
  /** Where the window last wanted the pane. */
  box: () => Bounds | null;
};
export type AssistantBrowser = ReturnType<ReturnType<typeof createAssistantDoor>>;

/**
 * What the assistant's commands reach of the browser pane. Whether a command may do something is
 * the command's to decide.
 */
export function createAssistantDoor({ tabs, follower, box }: Needs) {
  /** The tab that each project's assistant chose. The id of a closed one is never used again. */
  const chosen = new Map<string, string>();

  return function forAssistant(keep: KeepPicture, project: string) {
    const list = () => tabs()?.tabsOf(project) ?? [];

    /** The assistant works in the app's tab, or in one that it opened itself. */
    function workingTab(): PaneTab | null {
      const id = chosen.get(project);
      const own = list().find((tab) => tab.id === id && tab.kind === "assistant");
      return own ?? tabs()?.app() ?? null;
    }

    function go(address: string): boolean {
      const tab = workingTab();
      if (tab?.kind === "app") return follower.drive(address, "assistant", project);
      return Boolean(tab?.go(address, "assistant"));
    }

    function openTab(address: string): boolean {
      const tab = tabs()?.openATab(address, { project, kind: "assistant" });
      if (tab) workOn(tab.id);
      return Boolean(tab);
    }

    function workOn(id: string): void {
      chosen.set(project, id);
    }

    return {
      keep,
      box,
      forProject: () => follower.paneFacts().forProject,
      workingTab,
      go,
      tabs: list,
      activeTab: () => tabs()?.activeTabOf(project) ?? null,
      openTab,
      workOn,
      selectTab: (id: string) => tabs()?.select(id, project),
      closeTab: (id: string) => tabs()?.close(id, project),
    };
  };
}
