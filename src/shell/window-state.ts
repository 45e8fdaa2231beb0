import { setTimeout as wait } from "node:timers/promises";
import type { Protocol } from "devtools-protocol";
import { createListeners } from "../../shared/listeners";
import type { Session } from "./pipe-client";
import type { WindowSettings } from "./shell";

/** After the last change of size the owner has let go of the window's edge. */
const SETTLED_MS = 150;
/** A system may refuse a window's new state. */
const MOST_LOOKS = 20;

type State = Protocol.Browser.WindowState;

/** Follows a window's size and state, which the browser tells only when it is asked. */
export function createWindowState() {
  const fullScreenChanges = createListeners();
  let state: State = "normal";
  let session: Session | null = null;
  let settling: NodeJS.Timeout | undefined;
  let minimum: WindowSettings["minimum"] = { width: 0, height: 0 };
  /** The size from which the window was last to grow, until it is seen to have grown. */
  let grownFrom = "";

  /** Null when the window has gone meanwhile. */
  async function read(): Promise<Protocol.Browser.GetWindowForTargetResponse | null> {
    const found = await session?.ask("Browser.getWindowForTarget").catch(() => null);
    if (!found) return null;
    const before = state;
    state = found.bounds.windowState ?? state;
    if ((state === "fullscreen") !== (before === "fullscreen")) fullScreenChanges.tell();
    if (!isTooSmall(found.bounds)) grownFrom = "";
    return found;
  }

  function isTooSmall({ width = 0, height = 0 }: Protocol.Browser.Bounds): boolean {
    return width < minimum.width || height < minimum.height;
  }

  async function set(windowState: State): Promise<void> {
    const found = await read();
    if (found) setBounds(found.windowId, { windowState });
    // On a busy computer a window can have its new size long before the browser tells of its new state.
    for (let looks = 0; state !== windowState && looks < MOST_LOOKS; looks++) {
      await wait(SETTLED_MS);
      if (!(await read())) return;
    }
  }

  function setBounds(windowId: number, bounds: Protocol.Browser.Bounds): void {
    session?.tell("Browser.setWindowBounds", { windowId, bounds });
  }

  /** The browser has no least size for its windows, so a smaller one grows back. */
  async function growToMinimum(): Promise<void> {
    const found = await read();
    if (!found || state !== "normal" || !isTooSmall(found.bounds)) return;
    const { width = 0, height = 0 } = found.bounds;
    const size = `${width}x${height}`;
    // Where the screen has no room for it, a second try would be the first of many.
    if (size === grownFrom) return;
    grownFrom = size;
    setBounds(found.windowId, {
      width: Math.max(width, minimum.width),
      height: Math.max(height, minimum.height),
    });
  }

  return {
    is: (asked: State) => state === asked,
    set,
    onFullScreenChange: fullScreenChanges.add,
    keepMinimum(newMinimum: WindowSettings["minimum"]) {
      minimum = newMinimum;
    },
    follow(newSession: Session) {
      session = newSession;
    },
    hasChanged() {
      read();
      clearTimeout(settling);
      settling = setTimeout(growToMinimum, SETTLED_MS);
    },
    end: () => clearTimeout(settling),
  };
}

export type WindowState = ReturnType<typeof createWindowState>;
