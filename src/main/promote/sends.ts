import { join } from "node:path";
import type { z } from "zod";
import type { PatternReport } from "../../../shared/contract/pattern";
import type { Sender, SendUnderWay } from "../../../shared/contract/place-versions";
import { type PlaceName, placeNameSchema } from "../../../shared/contract/places";
import type { KorvelProject } from "../../../shared/contract/projects";
import type { PromotionResult, promoteProgressEvent } from "../../../shared/contract/send";
import { t } from "../../../shared/texts/lookup";
import type { RailwayKeys } from "../credentials/railway-keys";
import { describeError } from "../describe-error";
import type { Checkpoints } from "../history/checkpoints";
import type { ProjectStore } from "../projects/project-store";
import type { RailwayClient } from "../railway/railway-client";
import type { RailwayTool } from "../railway/railway-tool";
import type { Turns } from "../turns";
import { removeCopy } from "./clean-copy";
import { recordSend, type Send } from "./deployments-record";
import { excludeRecord } from "./exclude-record";
import { failureSentence } from "./failure-sentence";
import { prepareSend } from "./prepare-send";
import { promote } from "./promote";
import type { SavedVersion } from "./saved-versions";
import { createUnendedSends } from "./unended-sends";

/** The ends of a send that Railway has seen something of. */
const REACHED_RAILWAY: readonly PromotionResult["state"][] = [
  "promoted",
  "trigger-failed",
  "timed-out",
  "lost-track",
  "migration-failed",
  "deploy-failed",
  "unreadable",
];

type Needs = {
  projectStore: Pick<ProjectStore, "get">;
  checkpoints: Checkpoints;
  checkPattern: (projectId: string) => Promise<PatternReport>;
  keys: Pick<RailwayKeys, "get">;
  clientFor: (projectId: string) => RailwayClient;
  toolFor: (projectId: string) => RailwayTool;
  inTurn: Turns;
  /** Holds a copy for each project and place, until the next send there. */
  copiesDir: string;
  pause: (ms: number) => Promise<unknown>;
  report: (progress: z.infer<typeof promoteProgressEvent.payload>) => void;
  /** The project's sends are others than before, or go on with a version that is known now. */
  changed: (projectId: string) => void;
};
type Wanted = { projectId: string; target: PlaceName; by: Sender };
type UnderWay = {
  project: KorvelProject;
  shown: SendUnderWay;
  ended: Promise<unknown>;
};

export type Sends = ReturnType<typeof createSends>;

/** Sends versions along the one road there is: from this computer to Dev, and from Dev to Live. */
export function createSends(needs: Needs) {
  const { projectStore, checkpoints, changed } = needs;
  const unended = createUnendedSends(needs.copiesDir);
  const underWay = new Map<string, UnderWay>();
  let isQuitting = false;

  async function send({ projectId, target, by }: Wanted): Promise<PromotionResult> {
    const project = await projectStore.get(projectId);
    if (!project) throw new Error(t("main.noSuchProject"));

    // No await between these two, so that a second press finds the first.
    const name = `${projectId}-${target}`;
    if (underWay.has(name)) return { state: "already-sending" };
    const startedAt = new Date().toISOString();
    const current: UnderWay = {
      project,
      shown: { place: target, by, subject: null, startedAt },
      ended: Promise.resolve(),
    };
    underWay.set(name, current);
    changed(projectId);
    try {
      const result = carryOut(current, name);
      current.ended = result.catch(() => {});
      return await result;
    } finally {
      unended.ended(name);
      underWay.delete(name);
      changed(projectId);
    }
  }

  async function carryOut(current: UnderWay, name: string): Promise<PromotionResult> {
    const { project, shown } = current;
    const { id: projectId, localPath } = project;
    const target = shown.place;
    const chosen = (version: SavedVersion) => {
      if (isQuitting) throw new Error("Korvel quits, and nobody would hear how this send ends.");
      shown.subject = version.subject;
      const lost = recordOf(shown, version, { state: "lost-track", said: "" });
      unended.begun(name, { projectId, localPath, lost });
      changed(projectId);
    };
    const checkPattern = () => needs.checkPattern(projectId);
    const prepared = await prepareSend(
      { checkpoints, checkPattern, chosen },
      { project, target, path: join(needs.copiesDir, name) },
    );
    if (prepared.state !== "ready") return prepared;

    const result = await promote(
      {
        client: needs.clientFor(projectId),
        tool: needs.toolFor(projectId),
        key: await needs.keys.get(projectId),
        inTurn: needs.inTurn,
        pause: needs.pause,
        report: (step, status) => needs.report({ projectId, target, step, status }),
      },
      {
        projectId,
        railwayProjectId: project.railwayProject?.projectId ?? null,
        place: { name: target, railway: project[target] ?? null },
        folder: prepared.folder,
        stack: prepared.report.stack,
      },
    );
    if (REACHED_RAILWAY.includes(result.state)) {
      await record(localPath, recordOf(shown, prepared.version, result));
    }
    return result;
  }

  async function record(folder: string, send: Send): Promise<void> {
    await excludeRecord(await checkpoints.repository(folder));
    await recordSend(folder, send);
  }

  /** A place may run by now what an earlier run was sending, and the record would name the old version. */
  async function recordLost(): Promise<void> {
    for (const { projectId, localPath, lost } of unended.takeLeft()) {
      await record(localPath, lost).catch((error) => {
        console.error("[korvel] could not record a send that was cut off", describeError(error));
      });
      changed(projectId);
    }
  }

  /** Takes away what was sent last of a project that has left the list. */
  async function forget({ id, localPath }: KorvelProject): Promise<void> {
    const repo = await checkpoints.repository(localPath).catch(() => null);
    for (const place of placeNameSchema.options) {
      const name = `${id}-${place}`;
      await underWay.get(name)?.ended;
      await removeCopy(repo, join(needs.copiesDir, name));
    }
    checkpoints.forget(localPath);
  }

  return {
    send,
    /** The project's sends that have not ended yet. */
    underWay: (projectId: string) =>
      [...underWay.values()]
        .filter(({ project }) => project.id === projectId)
        .map(({ shown }) => shown),
    recordLost,
    forget,
    async quit() {
      isQuitting = true;
    },
  };
}

function recordOf(
  { place, by }: SendUnderWay,
  { commit, subject }: SavedVersion,
  result: PromotionResult,
): Send {
  const isSent = result.state === "promoted";
  return {
    place,
    commit,
    subject,
    from: place === "live" ? "dev" : "local",
    by,
    at: new Date().toISOString(),
    deploymentId: "deployment" in result ? result.deployment.id : null,
    result: isSent ? "sent" : "failed",
    failure: failureSentence(result),
    ...(!isSent && { failureKind: result.state }),
  };
}
