/*
 * Reads a deployment's status over and over, with growing pauses, until it is one that is not in
 * the in-progress list, and returns that as the end. A reading that throws does not stop the wait;
 * its message counts only if no reading ever worked.
 */
import { messageOf } from "../message-of";

/**
 * 26 readings have 25 pauses between them: 10, 20 and 40 seconds, then 22 of 60, about 23 minutes
 * of pausing in all.
 */
const POLL_MAX_ATTEMPTS = 26;
const POLL_START_MS = 10_000;
const POLL_MAX_MS = 60_000;

const STILL_IN_PROGRESS = ["QUEUED", "INITIALIZING", "BUILDING", "DEPLOYING", "WAITING"];

type Needs = {
  deploymentStatus: () => Promise<string>;
  pause: (ms: number) => Promise<unknown>;
};
type End =
  | { state: "ended"; status: string }
  /** Not one reading succeeded; `said` is why the last one did not. */
  | { state: "lost-track"; said: string }
  | { state: "timed-out"; lastStatus: string };

/** Waits until Railway says how a deployment has ended. */
export async function pollUntilDone({ deploymentStatus, pause }: Needs): Promise<End> {
  let lastStatus: string | null = null;
  let said = "";
  let pauseMs = POLL_START_MS;
  for (let read = 1; read <= POLL_MAX_ATTEMPTS; read++) {
    try {
      lastStatus = (await deploymentStatus()).toUpperCase();
      if (!STILL_IN_PROGRESS.includes(lastStatus)) return { state: "ended", status: lastStatus };
    } catch (cause) {
      said = messageOf(cause);
    }
    if (read < POLL_MAX_ATTEMPTS) await pause(pauseMs);
    pauseMs = Math.min(2 * pauseMs, POLL_MAX_MS);
  }
  return lastStatus === null ? { state: "lost-track", said } : { state: "timed-out", lastStatus };
}
