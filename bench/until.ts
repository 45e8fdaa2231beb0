import { setTimeout as wait } from "node:timers/promises";

/** What a look finds, as soon as it finds something. */
export async function until<Value>(
  look: () => Value | undefined | Promise<Value | undefined>,
): Promise<Value> {
  for (let tries = 0; tries < 1000; tries++) {
    const found = await (async () => look())().catch(() => undefined);
    if (found !== undefined) return found;
    await wait(10);
  }
  throw new Error("Nothing was found in time.");
}
