import type { PaneState } from "../../../shared/contract/pane";

/** What the pane's app tab means for one project. Another tab, or another project's app, says nothing. */
export function whatThePaneHolds(state: PaneState, projectId: string) {
  const { address, hasPage } = state.tabs?.find(({ app }) => app) ?? state;
  const mine = state.forProject === projectId;
  const showsPage = mine && hasPage && !state.stopped;
  return {
    mine,
    /** The app does not answer any more. */
    stopped: mine && state.stopped,
    showsPage,
    waiting: mine && state.waiting,
    theirApp: mine && state.theirApp,
    runningHere: showsPage && state.answeringFor === projectId,
    openable: showsPage && address !== "" ? address : null,
  };
}

export function onTheAppTab({ tabs, activeTab }: PaneState): boolean {
  return tabs?.find(({ id }) => id === activeTab)?.app ?? true;
}
