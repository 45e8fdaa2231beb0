import { z } from "zod";
import type { PatternReport } from "../../../shared/contract/pattern";
import type { Place } from "../../../shared/contract/places";
import type { PromoteStep, PromotionResult } from "../../../shared/contract/send";
import type { StepStatus } from "../../../shared/contract/step-status";
import { withoutSecrets } from "../../../shared/redaction";
import { type Applied, applyDeclaration } from "../railway/apply-declaration";
import { parseToolAnswer } from "../railway/parse-tool-answer";
import type { RailwayClient } from "../railway/railway-client";
import { detailOf, type RailwayTool, type ToolOutcome } from "../railway/railway-tool";
import type { Turns } from "../turns";
import { followDeployment } from "./follow-deployment";
import { readLogs } from "./read-logs";
import { readMigrations } from "./read-migrations";

/** The ways in which a deployment can have ended. */
const ENDED = [
  "SUCCESS",
  "FAILED",
  "CRASHED",
  "REMOVED",
  "REMOVING",
  "SKIPPED",
  "SLEEPING",
  "NEEDS_APPROVAL",
];
const startedSchema = z.object({ deploymentId: z.string().min(1) });

type Needs = {
  client: RailwayClient;
  tool: RailwayTool;
  /** The key that both use, which no answer may hold. */
  key: string;
  /** What a folder is linked to, and what is done with it there, is one turn of the project. */
  inTurn: Turns;
  pause: (ms: number) => Promise<unknown>;
  report: (step: PromoteStep, status: StepStatus) => void;
};
type Version = {
  projectId: string;
  railwayProjectId: string | null;
  place: Place;
  /** Holds exactly the version. */
  folder: string;
  stack: PatternReport["stack"];
};

/** Has a place at Railway run a version, and waits for how that ends. */
export async function promote(needs: Needs, version: Version): Promise<PromotionResult> {
  const { client, tool, key, inTurn, pause, report } = needs;
  const { projectId, railwayProjectId, place, folder, stack } = version;
  if (!railwayProjectId || !place.railway?.serviceId) return { state: "no-site" };
  const { environmentId, serviceId } = place.railway;
  const service = { projectId: railwayProjectId, environmentId, serviceId };

  const newest = (await client.newestDeployment(service))?.status;
  if (newest !== undefined && !ENDED.includes(newest.toUpperCase())) {
    return { state: "place-not-ready", status: newest };
  }

  report("shape", "started");
  const shaped = await inTurn(projectId, async (): Promise<Applied | LinkFailed> => {
    const link = { projectId: railwayProjectId, environment: environmentId };
    const linked = await tool.link(folder, link);
    if (linked.state === "ok") return applyDeclaration(tool, folder);
    return { state: "failed", step: "link", detail: detailOf(linked) };
  });
  if (shaped.state === "refused" || shaped.state === "failed") {
    report("shape", "failed");
    if (shaped.state === "failed") return { ...shaped, state: "shape-failed" };
    return { state: "shape-refused", said: withoutSecrets(shaped.said, [key]) };
  }
  report("shape", "finished");

  report("send", "started");
  const started = readStart(await tool.up(folder, service));
  if ("message" in started) {
    report("send", "failed");
    return { state: "trigger-failed", message: started.message };
  }
  report("send", "finished");

  report("build", "started");
  const { id } = started;
  const readStatus = async () => (await client.deployment(id)).status;
  const end = await followDeployment({ readStatus, pause });
  if (end.state !== "ended") {
    report("build", "failed");
    return end;
  }
  const { status } = end;
  const isUp = status === "SUCCESS";
  const output = (await readLogs(client, id).catch(() => [])).join("\n");
  report("build", isUp ? "finished" : "failed");
  const ran = readMigrations(output, stack);
  const outcome = { deployment: { id, status }, migration: { ok: isUp, ran, output } };
  if (isUp) return { state: "promoted", ...outcome };
  if (ran.some((one) => one.status === "Error")) return { state: "migration-failed", ...outcome };
  return { state: ENDED.includes(status) ? "deploy-failed" : "unreadable", ...outcome };
}

type LinkFailed = { state: "failed"; step: "link"; detail: string };

function readStart(outcome: ToolOutcome): { id: string } | { message: string } {
  switch (outcome.state) {
    case "cli-missing":
      return { message: "Railway’s command-line tool is not installed on this computer." };
    case "cli-unknown":
      return {
        message:
          "Korvel could not tell whether Railway’s command-line tool is installed on this computer.",
      };
    case "failed":
      return { message: outcome.detail };
    case "ok": {
      const answer = parseToolAnswer(outcome.stdout, startedSchema);
      if (answer) return { id: answer.deploymentId };
      return {
        message: "Railway said the deploy was queued, but did not hand back a deployment id.",
      };
    }
  }
}
