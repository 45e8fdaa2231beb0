import type { ShellApp } from "../shell/shell";

/** The longest that quitting waits for work that reaches outside this computer's own memory. */
const MOST_HELD_MS = 8000;

type QuitEvent = { hold: () => void };
type Needs = { quit: () => void; stop: () => void; finish: () => Promise<unknown> };

/**
 * `stop` runs at every request to quit. The first request is held until `finish` is done, but not
 * for ever; the next one goes through.
 */
export function createQuitCleanup({ quit, stop, finish }: Needs) {
  let wasHeld = false;

  return function cleanup(event: QuitEvent): void {
    stop();
    if (wasHeld) return;
    wasHeld = true;
    event.hold();

    const timer = setTimeout(quit, MOST_HELD_MS);
    finish().finally(() => {
      clearTimeout(timer);
      quit();
    });
  };
}

/** A second launch owns nothing that it would have to clean up. */
export function cleanupOnQuitIfFirst(
  app: Pick<ShellApp, "onBeforeQuit">,
  isFirst: boolean,
  cleanup: (event: QuitEvent) => void,
): boolean {
  if (isFirst) app.onBeforeQuit(cleanup);
  return isFirst;
}
