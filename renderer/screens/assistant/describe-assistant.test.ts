/*
 * Checks which label describeAssistant gives for an agent, a plain shell, an installation, an
 * ended session and none at all.
 */
import { expect, test } from "vitest";
import { describeAssistant } from "./describe-assistant";

const running = { agent: null, status: "running", isInstall: false } as const;

test.each([
  { session: { ...running, agent: "claude" }, says: "Claude · Active" },
  { session: running, says: "A session you opened · Active" },
  // Korvel opened that one.
  { session: { ...running, isInstall: true }, says: "Setting up · Active" },
  { session: running, now: 5001, says: "A session you opened · Quiet" },
  { session: { ...running, status: "exited" }, says: "No assistant running" },
  { session: null, says: "No assistant running" },
] as const)("$session is told as $says", ({ session, says, now = 5000 }: Case) => {
  // The last output is at 0, so now is also the length of the silence: 5000 still counts as
  // active, 5001 is quiet.
  expect(describeAssistant({ session, othersRunning: 0, lastOutputAt: 0, now }).label).toBe(says);
});

type Case = Pick<Parameters<typeof describeAssistant>[0], "session"> & {
  says: string;
  now?: number;
};
