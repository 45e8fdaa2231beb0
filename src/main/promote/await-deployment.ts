/*
 * Follows one deployment to its end and turns it into the result of a promotion. The status is
 * polled first; once it has ended, the logs are read to learn what each migration did, and both
 * together decide the result. The build step is reported as started and later as finished or
 * failed.
 */
import type { PromoteStep, PromotionResult } from "../../../shared/contract/send";
import type { StepStatus } from "../../../shared/contract/step-status";
import type { RailwayClient } from "../railway/railway-client";
import { parseMigratorOutput, type Sent } from "./parse-migrator-output";
import { pollUntilDone } from "./poll-until-done";
import { readLogs } from "./read-logs";

/** The ways in which a deployment can have ended. */
const KNOWN_TERMINAL = [
  "SUCCESS",
  "FAILED",
  "CRASHED",
  "REMOVED",
  "REMOVING",
  "SKIPPED",
  "SLEEPING",
  "NEEDS_APPROVAL",
];

export type Following = {
  client: RailwayClient;
  pause: (ms: number) => Promise<unknown>;
  report: (step: PromoteStep, status: StepStatus) => void;
};
type Deployment = { id: string; sent: Sent };

/**
 * Case doesn't matter: "failed" counts like "FAILED". A status that isn't in the list counts as
 * not ended.
 */
export function hasEnded(status: string): boolean {
  return KNOWN_TERMINAL.includes(status.toUpperCase());
}

/** Waits for how a deployment ends that Railway has taken. */
export async function awaitDeployment(
  { client, pause, report }: Following,
  { id, sent }: Deployment,
): Promise<PromotionResult> {
  report("build", "started");
  const deploymentStatus = async () => (await client.deployment(id)).status;
  const end = await pollUntilDone({ deploymentStatus, pause });
  // Polling gave up without an end, so no logs are read and its answer is passed on as it is.
  if (end.state !== "ended") {
    report("build", "failed");
    return end;
  }
  const { status } = end;
  const isUp = status === "SUCCESS";
  // Logs that can't be read must not hide how the deployment ended; the output is then empty.
  const output = (await readLogs(client, id).catch(() => [])).join("\n");
  report("build", isUp ? "finished" : "failed");
  const ran = parseMigratorOutput(output, sent);
  const outcome = { deployment: { id, status }, migration: { ok: isUp, ran, output } };
  if (isUp) return { state: "promoted", ...outcome };
  // Asked before the status, so a deployment that failed because of a migration is told as that,
  // not as "deploy-failed".
  if (ran.some((one) => one.status === "Error")) return { state: "migration-failed", ...outcome };
  return { state: hasEnded(status) ? "deploy-failed" : "unreadable", ...outcome };
}
