import { isDeepStrictEqual } from "node:util";
import type { PaneState } from "../../../shared/contract/pane";
import { isPortInUse } from "../ports/is-port-in-use";
import { type AppAddress, appAddress, isOnApp } from "./app-address";
import {
  afterLook,
  afterTheyDroveIt,
  afterTryAgain,
  type FollowMemory,
  NOT_FOLLOWING,
  shouldLoad,
} from "./follow-memory";
import type { PaneTab } from "./pane-tab";

const LOOK_EVERY_MS = 1500;

/** `printed` is the address that the app itself named when Korvel started it. */
type FollowTarget = { projectId: string; printed: string | null; port: number | null };

export type AppFollower = ReturnType<typeof createAppFollower>;
type Facts = Pick<PaneState, "forProject" | "stopped" | "waiting" | "theirApp" | "answeringFor">;

type Needs = {
  /** The tab for the owner's app, while there is one. */
  appTab: () => PaneTab | null;
  tellTheWindow: () => void;
};

/** Watches for the project's app on this computer and brings its page into the pane. */
export function createAppFollower({ appTab, tellTheWindow }: Needs) {
  let target: FollowTarget | null = null;
  let memory: FollowMemory = NOT_FOLLOWING;
  /** `answering` is unknown while nothing is followed. */
  let seen: {
    projectId: string;
    expected: string;
    startedIt: boolean;
    answering: boolean | null;
  } | null = null;

  let heartbeat: NodeJS.Timeout | undefined;
  let isBeating = false;

  /** The same target again changes nothing, so a screen may say it as often as it likes. */
  function follow(next: FollowTarget | null): void {
    if (!next) {
      stop();
      return;
    }
    heartbeat ??= setInterval(beat, LOOK_EVERY_MS).unref();
    if (isDeepStrictEqual(next, target)) return;
    target = next;
    look();
  }

  /** What the pane holds, and for whom, stays known. */
  function stop(): void {
    clearInterval(heartbeat);
    heartbeat = undefined;
    target = null;
    if (seen) seen = { ...seen, answering: null };
  }

  function forget(): void {
    stop();
    memory = NOT_FOLLOWING;
    seen = null;
  }

  async function beat(): Promise<void> {
    if (isBeating) return;
    isBeating = true;
    await look();
    isBeating = false;
  }

  async function look(): Promise<void> {
    const followed = target;
    const tab = appTab();
    if (!followed || !tab) return;
    const app = appToWatch(followed, memory.lastApp, tab.address());
    if (!app) {
      seen = null;
      return;
    }

    const answering = await isPortInUse(app.port);
    if (target !== followed || appTab() !== tab) return;

    const before = facts();
    const { projectId, printed } = followed;
    const found = { projectId, expected: app.address, answering, hasPage: tab.hasPage() };
    if (shouldLoad(memory, found)) tab.go(app.address);
    remember(afterLook(memory, found));
    seen = { projectId, expected: app.address, startedIt: printed !== null, answering };
    if (!isDeepStrictEqual(before, facts())) tellTheWindow();
  }

  function facts(): Facts {
    const { forProject, sentTo, drovenBy } = memory;
    const tab = appTab();
    if (!seen || !tab) {
      return { forProject, stopped: false, waiting: false, theirApp: false, answeringFor: null };
    }
    const { projectId, expected, startedIt, answering } = seen;
    const isThere = isOnApp(tab.address(), expected);
    const isExpected = sentTo === expected && drovenBy === null;
    return {
      forProject,
      stopped: answering === false && isThere,
      waiting: answering === true && isExpected && !tab.hasPage(),
      theirApp: startedIt && isThere,
      answeringFor: answering ? projectId : null,
    };
  }

  function portRecorded(projectId: string, port: number): void {
    if (target?.projectId !== projectId || target.port === port) return;
    target = { ...target, port };
    if (memory.lastApp?.projectId === projectId) memory = { ...memory, lastApp: null };
    look();
  }

  function tryAgain(): void {
    memory = afterTryAgain(memory);
    look();
  }

  /** The pane stays where it was sent for this project, until the app has been silent. */
  function theyDroveIt(projectId: string): void {
    remember(afterTheyDroveIt(memory, projectId));
    tellTheWindow();
  }

  function ownerDroveIt(): void {
    if (target) theyDroveIt(target.projectId);
  }

  /** What one project's page said is nothing for the assistant of another. */
  function remember(next: FollowMemory): void {
    if (next.forProject !== memory.forProject) appTab()?.log.forget();
    memory = next;
  }

  return { follow, forget, portRecorded, tryAgain, theyDroveIt, ownerDroveIt, facts };
}

function appToWatch(
  { projectId, printed, port }: FollowTarget,
  lastApp: FollowMemory["lastApp"],
  pageAddress: string,
): AppAddress | null {
  if (printed !== null) return appAddress(printed, null);
  // Its project may have another port on record by now than the app that still runs.
  const isStillThere = lastApp?.projectId === projectId && isOnApp(pageAddress, lastApp.address);
  return appAddress(isStillThere ? lastApp.address : null, port);
}
