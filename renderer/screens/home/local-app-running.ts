/*
 * An open address settles it; without one, a start or a waiting pane gives "unknown" rather than
 * false, as the app may still answer.
 */
import type { Known } from "./known";
import type { RunKey } from "./run-summary";

type Seen = { openAddress: string | null; runKey: RunKey; paneWaiting: boolean };

/** Whether the app can be reached on this computer. */
export function localAppRunning({ openAddress, runKey, paneWaiting }: Seen): Known<boolean> {
  if (openAddress !== null) return true;
  const mayStillAnswer = runKey === "starting" || runKey === "running-no-address" || paneWaiting;
  return mayStillAnswer ? "unknown" : false;
}
