/** The longest that quitting waits for work that reaches outside this computer's own memory. */
const MOST_HELD_MS = 8000;

type QuitEvent = { hold: () => void };
type Needs = { quit: () => void; cleanUp: () => Promise<unknown> };

/** Every request to quit cleans up. The first one is held until that is done, but not for ever. */
export function createQuitCleanup({ quit, cleanUp }: Needs) {
  let wasHeld = false;

  return function cleanup(event: QuitEvent): void {
    const isClean = cleanUp();
    if (wasHeld) return;
    wasHeld = true;
    event.hold();

    const timer = setTimeout(quit, MOST_HELD_MS);
    isClean.finally(() => {
      clearTimeout(timer);
      quit();
    });
  };
}
