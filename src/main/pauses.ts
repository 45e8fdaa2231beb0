import { setImmediate as nextTurn } from "node:timers/promises";

/** How long such work may keep everything else waiting. */
const SLICE_MS = 10;

/** Gives a function to await between the steps of long work. The first time it always pauses. */
export function createPauses(): () => Promise<void> {
  let sliceEnd = 0;
  return async () => {
    if (performance.now() < sliceEnd) return;
    await nextTurn();
    sliceEnd = performance.now() + SLICE_MS;
  };
}
