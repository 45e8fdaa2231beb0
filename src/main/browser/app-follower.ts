import { isDeepStrictEqual } from "node:util";
import type { PaneState } from "../../../shared/contract/pane";
import type { LocalApps } from "../run/local-apps";
import {
  addressToLoad,
  afterFollowing,
  afterTheyDroveIt,
  afterTryAgain,
  type FollowMemory,
  NOT_FOLLOWING,
} from "./follow-memory";
import type { Driver, PaneTab } from "./pane-tab";
import { localPortOf, typedWebAddress } from "./web-address";
import type { WindowTabs } from "./window-tabs";

const LOOK_EVERY_MS = 1500;

export type AppFollower = ReturnType<typeof createAppFollower>;
type Facts = Pick<
  PaneState,
  "forProject" | "stopped" | "waiting" | "theirApp" | "answeringFor" | "takenPort"
>;

type Needs = {
  localApps: LocalApps;
  tabs: () => WindowTabs | null;
  tellTheWindow: () => void;
};

/** Brings the app of the project on screen into the pane's first tab, and tells how it is there. */
export function createAppFollower({ localApps, tabs, tellTheWindow }: Needs) {
  let memory: FollowMemory = NOT_FOLLOWING;
  let lastFacts: Facts | null = null;
  let followed: string | null = null;
  let heartbeat: NodeJS.Timeout | undefined;
  /** The next beat has not come since. */
  let hasJustLoaded = false;
  localApps.onChange(lookAtTheApp);

  /** Has the project's app loaded, and looked after, until told otherwise. */
  function follow(projectId: string | null, saidToBeAt: string | null = null): void {
    followed = projectId;
    const port = localPortOf(typedWebAddress(saidToBeAt ?? "") ?? "");
    if (projectId !== null && port !== null) localApps.saidToBeAt(projectId, port);
    clearInterval(heartbeat);
    if (followed !== null) heartbeat = setInterval(keepLooking, LOOK_EVERY_MS).unref();
    lookAtTheApp();
  }

  function keepLooking(): void {
    hasJustLoaded = false;
    lookAtTheApp();
  }

  /** For a new window, whose tab is empty. */
  function stopFollowing(): void {
    follow(null);
    memory = NOT_FOLLOWING;
  }

  function lookAtTheApp(): void {
    const pane = tabs();
    if (!pane) return;
    const projectId = pane.onScreen();
    const app = localApps.of(projectId);
    const tab = pane.app();
    const found = {
      projectId,
      answersAt: app?.answers ? app.address : null,
      hasPage: tab.hasPage(),
      hasJustLoaded,
    };
    if (followed === projectId || found.answersAt === null) {
      const address = addressToLoad(memory, found);
      if (address !== null) {
        tabFor(pane, projectId).go(address, "korvel");
        hasJustLoaded = true;
        heartbeat?.refresh();
      }
      memory = afterFollowing(memory, found);
    }
    const now = paneFacts();
    if (isDeepStrictEqual(now, lastFacts)) return;
    lastFacts = now;
    tellTheWindow();
  }

  /** The tab is made anew for another project, which neither shows nor reaches what was there. */
  function tabFor(pane: WindowTabs, projectId: string): PaneTab {
    if (memory.forProject !== null && memory.forProject !== projectId) pane.renewApp();
    return pane.app();
  }

  function paneFacts(): Facts {
    const { forProject, sentTo, isSilent, isDriven } = memory;
    const pane = tabs();
    const tab = pane?.app();
    const projectId = pane?.onScreen() ?? "";
    const app = localApps.of(projectId);
    const takenPort = localApps.takenPort(projectId);
    // Nobody looks after an app that is not followed.
    const answers = followed !== null && Boolean(app?.answers);
    const isHeld = forProject === projectId;
    const isAt = (address: string | null) =>
      isHeld && address !== null && sameApp(tab?.address() ?? "", address);
    return {
      forProject,
      stopped: followed !== null && isSilent && isAt(sentTo),
      waiting: isHeld && answers && !isSilent && !isDriven && !tab?.hasPage(),
      theirApp: app !== null && app.sessionId !== null && isAt(app.address),
      answeringFor: answers ? projectId : null,
      takenPort: takenPort === null ? null : { projectId, port: takenPort },
    };
  }

  function tryAgain(): void {
    memory = afterTryAgain(memory);
    lookAtTheApp();
  }

  /**
   * The owner or the assistant sends the tab somewhere for a project. There it stays until the app
   * has been silent.
   */
  function drive(typed: string, by: Driver, projectId = tabs()?.onScreen() ?? ""): boolean {
    const pane = tabs();
    if (!pane || typedWebAddress(typed) === null) return false;
    tabFor(pane, projectId).go(typed, by);
    memory = afterTheyDroveIt(memory, projectId);
    tellTheWindow();
    return true;
  }

  return { lookAtTheApp, follow, stopFollowing, tryAgain, drive, paneFacts };
}

function sameApp(address: string, other: string): boolean {
  return URL.canParse(address) && new URL(address).origin === new URL(other).origin;
}
