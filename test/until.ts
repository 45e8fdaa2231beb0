import { setTimeout as pause } from "node:timers/promises";

/** Enough for a slow computer that is busy, and well below the time that a test has. */
export const PATIENCE_MS = 90_000;
const BETWEEN_LOOKS_MS = 10;

/** Looks again until a look succeeds, and gives what it found. In the end it fails as the last one did. */
export function until<Found>(look: () => Found | Promise<Found>): Promise<Found> {
  let lastFailure: unknown = new Error("The first look has not ended yet.");
  let isLate = false;
  const late = pause(PATIENCE_MS, undefined, { ref: false }).then((): never => {
    isLate = true;
    throw lastFailure;
  });

  async function search(): Promise<Found> {
    while (!isLate) {
      try {
        return await look();
      } catch (failure) {
        lastFailure = failure;
      }
      await pause(BETWEEN_LOOKS_MS);
    }
    return late;
  }
  return Promise.race([search(), late]);
}
