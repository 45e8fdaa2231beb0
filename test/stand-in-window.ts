/*
 * Gives tests a shell window without a screen: pushed events go to a callback, and most other
 * calls do nothing.
 */
import { createListeners } from "../shared/listeners";
import type { ShellWindow } from "../src/shell/shell";

/** A window that only hears what is pushed to it. */
export function standInWindow(hear: (event: string, payload: unknown) => void) {
  const closed = createListeners();
  let isDestroyed = false;
  const nothing = () => {};
  const window: ShellWindow = {
    load: async () => {},
    show: nothing,
    focus: nothing,
    restore: nothing,
    isMinimised: () => false,
    isFullScreen: () => false,
    isDestroyed: () => isDestroyed,
    push: async (event, payload) => hear(event, payload),
    onReadyToShow: () => nothing,
    onFullScreenChange: () => nothing,
    onClosed: closed.add,
  };
  function close() {
    // The flag is set before the listeners are told, so one that asks isDestroyed already gets
    // true.
    isDestroyed = true;
    closed.tell();
  }
  return { window, close };
}
