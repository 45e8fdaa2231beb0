import type { Protocol } from "devtools-protocol";
import { createListeners } from "../../shared/listeners";
import type { Session } from "./pipe-client";
import type { WindowSettings } from "./shell";

/** After the last change of size the owner has let go of the window's edge. */
const SETTLED_MS = 150;

type State = Protocol.Browser.WindowState;

/** Follows a window's size and state, which the browser tells only when it is asked. */
export function createWindowState() {
  const fullScreenChanges = createListeners();
  let state: State = "normal";
  let session: Session | null = null;
  let settling: NodeJS.Timeout | undefined;
  let minimum: WindowSettings["minimum"] = { width: 0, height: 0 };
  let hasGrown = false;

  /** Null when the window has gone meanwhile. */
  async function read(): Promise<Protocol.Browser.GetWindowForTargetResponse | null> {
    const found = await session?.ask("Browser.getWindowForTarget").catch(() => null);
    if (!found) return null;
    const before = state;
    state = found.bounds.windowState ?? state;
    if ((state === "fullscreen") !== (before === "fullscreen")) fullScreenChanges.tell();
    return found;
  }

  async function set(windowState: State): Promise<void> {
    const found = await read();
    if (found) setBounds(found.windowId, { windowState });
  }

  function setBounds(windowId: number, bounds: Protocol.Browser.Bounds): void {
    session?.tell("Browser.setWindowBounds", { windowId, bounds });
  }

  /** The browser has no least size for its windows, so a smaller one grows back. */
  async function growToMinimum(): Promise<void> {
    const found = await read();
    if (!found || state !== "normal") return;
    const { width = 0, height = 0 } = found.bounds;
    const least = {
      width: Math.max(width, minimum.width),
      height: Math.max(height, minimum.height),
    };
    const isTooSmall = least.width > width || least.height > height;
    // Where the screen has no room for it, a second try would be the first of many.
    if (isTooSmall && !hasGrown) setBounds(found.windowId, least);
    hasGrown = isTooSmall;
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
