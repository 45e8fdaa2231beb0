/*
 * Asks for a deployment's status with growing pauses until it is none of those that mean work in
 * progress. A reading that throws uses up a try but doesn't end the wait.
 */
import { messageOf } from "../message-of";

const MOST_READS = 26;
const FIRST_PAUSE_MS = 10_000;
const LONGEST_PAUSE_MS = 60_000;

const STILL_GOING = ["QUEUED", "INITIALIZING", "BUILDING", "DEPLOYING", "WAITING"];

type Needs = {
  readStatus: () => Promise<string>;
  pause: (ms: number) => Promise<unknown>;
};
type End =
  | { state: "ended"; status: string }
  /** Not one reading succeeded; `said` is why the last one did not. */
  | { state: "lost-track"; said: string }
  | { state: "timed-out"; lastStatus: string };

/** Waits until Railway says how a deployment has ended. */
export async function followDeployment({ readStatus, pause }: Needs): Promise<End> {
  let lastStatus: string | null = null;
  let said = "";
  let pauseMs = FIRST_PAUSE_MS;
  for (let read = 1; read <= MOST_READS; read++) {
    try {
      lastStatus = (await readStatus()).toUpperCase();
      if (!STILL_GOING.includes(lastStatus)) return { state: "ended", status: lastStatus };
    } catch (cause) {
      said = messageOf(cause);
    }
    // Pauses of 10, 20 and 40 seconds, then 22 of 60, make about 23 minutes; none follows the last
    // reading.
    if (read < MOST_READS) await pause(pauseMs);
    pauseMs = Math.min(2 * pauseMs, LONGEST_PAUSE_MS);
  }
  // One successful reading is enough for `timed-out`, even if all later ones failed.
  return lastStatus === null ? { state: "lost-track", said } : { state: "timed-out", lastStatus };
}
