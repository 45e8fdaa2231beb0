import { z } from "zod";
import type { Place } from "../../../shared/contract/places";
import type { PromotionResult } from "../../../shared/contract/send";
import { withoutSecrets } from "../../../shared/redaction";
import { type Applied, applyDeclaredShape } from "../railway/apply-declared-shape";
import { parseToolAnswer } from "../railway/parse-tool-answer";
import { latestDeploymentFor } from "../railway/place-deployment";
import { detailOf, type RailwayCli, type ToolOutcome } from "../railway/railway-cli";
import type { RailwayClient } from "../railway/railway-client";
import type { Turns } from "../turns";
import { awaitDeployment, type Following, hasEnded } from "./await-deployment";
import type { Sent } from "./parse-migrator-output";

const startedSchema = z.object({ deploymentId: z.string().min(1) });

/** The pauses between asking Railway again, where it does not answer, whether it has a version. */
const ASK_AGAIN_MS = [5000, 10_000, 20_000];

type Needs = Following & {
  tool: RailwayCli;
  /** The key that both use, which no answer may hold. */
  key: string;
  /** What a folder is linked to, and what is done with it there, is one turn of the project. */
  shapeInTurn: Turns;
  /** Hears that the version leaves this computer, and then which deployment Railway has made of it. */
  leaving: (deploymentId: string | null) => void;
};
type Version = {
  projectId: string;
  railwayProjectId: string | null;
  place: Place;
  /** Holds exactly the version. */
  folder: string;
  sent: Sent;
};

/** Has a place at Railway run a version, and waits for how that ends. */
export async function promote(needs: Needs, version: Version): Promise<PromotionResult> {
  const { client, tool, key, shapeInTurn, report, leaving } = needs;
  const { projectId, railwayProjectId, place, folder, sent } = version;
  if (!railwayProjectId || !place.railway?.serviceId) return { state: "no-site" };
  const { environmentId, serviceId } = place.railway;
  const service = { projectId: railwayProjectId, environmentId, serviceId };

  const latestDeployment = await latestDeploymentFor(client, service);
  if (latestDeployment === "no-place") return { state: "no-site" };
  if (latestDeployment && !hasEnded(latestDeployment.status)) {
    return { state: "place-not-ready", status: latestDeployment.status };
  }

  report("shape", "started");
  const shaped = await shapeInTurn(projectId, async (): Promise<Applied | LinkFailed> => {
    const link = { projectId: railwayProjectId, environment: environmentId };
    const linked = await tool.link(folder, link);
    if (linked.state === "ok") return applyDeclaredShape(tool, folder);
    return { state: "failed", step: "link", detail: detailOf(linked) };
  });
  if (shaped.state === "refused" || shaped.state === "failed") {
    report("shape", "failed");
    if (shaped.state === "failed") return { ...shaped, state: "shape-failed" };
    return { state: "shape-refused", said: withoutSecrets(shaped.said, [key]) };
  }
  report("shape", "finished");

  report("send", "started");
  leaving(null);
  let started = readStart(await tool.up(folder, service));
  if ("message" in started) {
    // What was just applied can have made a deployment of its own, without the version.
    const mayBeThere = shaped.state === "unchanged";
    const id = mayBeThere ? await takenUnheard(needs, service, latestDeployment?.id) : null;
    if (id === null) {
      report("send", "failed");
      return { state: "trigger-failed", message: started.message };
    }
    started = { id };
  }
  const { id } = started;
  leaving(id);
  report("send", "finished");
  return awaitDeployment(needs, { id, sent });
}

/** The network can end after Railway has taken a version, and before the tool hears of it. */
async function takenUnheard(
  { client, pause }: Following,
  service: Parameters<RailwayClient["newestDeployment"]>[0],
  before: string | undefined,
): Promise<string | null> {
  for (const pauseMs of ASK_AGAIN_MS) {
    const newest = await client.newestDeployment(service).catch(() => undefined);
    if (newest !== undefined) return newest && newest.id !== before ? newest.id : null;
    await pause(pauseMs);
  }
  return null;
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
