/*
 * Takes a send from the press of a button to its entry in the history, and finishes sends that an
 * earlier run left open. A send claims its project and place in the onItsWay map, prepares a copy
 * of the version, hands it to promote and records the end if Railway was reached. On the way it
 * leaves a note in unended, which is cleared only after the work has succeeded. Call resume at a
 * start to work through the notes that are left, and forget when a project leaves the list.
 */
import { join } from "node:path";
import type { z } from "zod";
import type { PatternReport } from "../../../shared/contract/pattern";
import type { Sender, SendUnderWay } from "../../../shared/contract/place-versions";
import { type PlaceName, placeNameSchema } from "../../../shared/contract/places";
import type { KorvelProject } from "../../../shared/contract/projects";
import type { PromotionResult, promoteProgressEvent } from "../../../shared/contract/send";
import type { RailwayKeys } from "../credentials/railway-keys";
import { describeError } from "../describe-error";
import type { Checkpoints } from "../history/checkpoints";
import type { ProjectStore } from "../projects/project-store";
import { explaining } from "../railway/explaining";
import type { RailwayCli } from "../railway/railway-cli";
import type { RailwayClient } from "../railway/railway-client";
import type { Turns } from "../turns";
import { awaitDeployment, type Following } from "./await-deployment";
import { removeCopy } from "./clean-copy";
import { recordSend, type Send } from "./deployments-record";
import { excludeRecord } from "./exclude-record";
import { failureOf } from "./failure-of";
import { prepareSend } from "./prepare-send";
import { promote } from "./promote";
import { readStore } from "./read-store";
import type { SavedVersion } from "./saved-versions";
import { createUnendedSends, type Unended } from "./unended-sends";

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
  projectStore: Pick<ProjectStore, "get" | "require">;
  checkpoints: Checkpoints;
  checkPattern: (projectId: string) => Promise<PatternReport>;
  keys: Pick<RailwayKeys, "get" | "has">;
  clientFor: (projectId: string) => RailwayClient;
  railwayCliFor: (projectId: string) => RailwayCli;
  shapeInTurn: Turns;
  /** Holds a copy for each project and place, until the next send there. */
  copiesDir: string;
  pause: (ms: number) => Promise<unknown>;
  report: (progress: z.infer<typeof promoteProgressEvent.payload>) => void;
  /** The project's sends are others than before, or go on with a version that is known now. */
  versionsChanged: (projectId: string) => void;
};
type Wanted = { projectId: string; target: PlaceName; by: Sender };
/**
 * The shown object is the same one that sendTo fills in, so a subject set there is at once visible
 * to those who ask what is on its way. Copying it would leave them with null.
 */
type UnderWay = {
  project: KorvelProject;
  shown: SendUnderWay;
  ended: Promise<unknown>;
};

export type Sends = ReturnType<typeof createSends>;

/** Sends versions along the one road there is: from this computer to Dev, and from Dev to Live. */
export function createSends(needs: Needs) {
  const { projectStore, checkpoints, versionsChanged } = needs;
  const unended = createUnendedSends(needs.copiesDir);
  // Keyed by nameOf, so one project can send to Dev and to Live at the same time, but not twice to
  // the same place.
  const onItsWay = new Map<string, UnderWay>();
  let isQuitting = false;

  async function promoteProject({ projectId, target, by }: Wanted): Promise<PromotionResult> {
    const project = await projectStore.require(projectId);

    // No await between these two, so that a second press finds the first.
    if (onItsWay.has(nameOf(projectId, target))) return { state: "already-sending" };
    const startedAt = new Date().toISOString();
    const shown: SendUnderWay = { place: target, by, subject: null, startedAt };
    return whileUnderWay(project, shown, () => sendTo(project, shown));
  }

  // Both new and resumed sends run through here. The claim is made before the first await and
  // given back in finally, so a failed send does not block its place, and listeners are told at
  // both moments.
  async function whileUnderWay<Result>(
    project: KorvelProject,
    shown: SendUnderWay,
    work: () => Promise<Result>,
  ): Promise<Result> {
    const name = nameOf(project.id, shown.place);
    const current: UnderWay = { project, shown, ended: Promise.resolve() };
    onItsWay.set(name, current);
    versionsChanged(project.id);
    try {
      const result = work();
      // Holds the work with its rejection swallowed, so forget can wait for the end without
      // failing on it. The caller still gets the error from the await below.
      current.ended = result.catch(() => {});
      const answer = await result;
      // The next start goes on with one whose end could not be recorded.
      unended.ended(name);
      return answer;
    } finally {
      onItsWay.delete(name);
      versionsChanged(project.id);
    }
  }

  async function sendTo(project: KorvelProject, shown: SendUnderWay): Promise<PromotionResult> {
    const { id: projectId, localPath } = project;
    const target = shown.place;
    const name = nameOf(projectId, target);
    // Called once the version is known, which is the last moment at which quitting can stop a
    // send. One that is past this point goes on.
    const chosen = (version: SavedVersion) => {
      if (isQuitting) throw new Error("Korvel quits, and nobody would hear how this send ends.");
      shown.subject = version.subject;
      versionsChanged(projectId);
    };
    const checkPattern = () => needs.checkPattern(projectId);
    // Passed as a function, so Live is asked about only if the preparation calls for it.
    const storeOfLive = () => readStore(needs.clientFor(projectId), project, "live");
    const prepared = await prepareSend(
      { checkpoints, checkPattern, storeOfLive, chosen },
      { project, target, path: join(needs.copiesDir, name) },
    );
    if (prepared.state !== "ready") return prepared;

    const { version } = prepared;
    const result = await promote(
      {
        ...followingOf(projectId, target),
        tool: needs.railwayCliFor(projectId),
        key: await needs.keys.get(projectId),
        shapeInTurn: needs.shapeInTurn,
        // Notes a finished lost-track entry together with the deployment's id before the end is
        // known. If the app stops now, the next start can follow that id, or write the entry as it
        // is.
        leaving(deploymentId) {
          const lost = recordOf(shown, version, { state: "lost-track", said: "" });
          const { sent } = prepared;
          unended.begun(name, { projectId, localPath, sent, lost: { ...lost, deploymentId } });
        },
      },
      {
        projectId,
        railwayProjectId: project.railwayProject?.projectId ?? null,
        place: { name: target, railway: project[target] ?? null },
        folder: prepared.folder,
        sent: prepared.sent,
      },
    );
    // A result such as shape-refused goes back to the caller but leaves no entry, so it does not
    // count as the last send to Dev.
    if (REACHED_RAILWAY.includes(result.state)) {
      await record(localPath, recordOf(shown, version, result));
    }
    return result;
  }

  function followingOf(projectId: string, target: PlaceName): Following {
    return {
      client: needs.clientFor(projectId),
      pause: needs.pause,
      report: (step, status) => needs.report({ projectId, target, step, status }),
    };
  }

  // The order matters: if the repository cannot be opened or the exclusion fails, nothing is
  // written and the send rejects, which keeps its note for the next start.
  async function record(folder: string, send: Send): Promise<void> {
    await excludeRecord(await checkpoints.repository(folder));
    await recordSend(folder, send);
  }

  /** Goes on with what an earlier run was sending when it ended. A place may run it by now. */
  async function resume(): Promise<void> {
    await Promise.all(unended.left().map(followToEnd));
  }

  // Follows the noted deployment as a new send would, or records the prepared lost-track entry
  // when there is no id or no usable key. The note is dropped once something was recorded.
  async function followToEnd({ projectId, localPath, sent, lost }: Unended): Promise<void> {
    const { place, by, subject, at: startedAt, deploymentId: id } = lost;
    const project = await projectStore.get(projectId);
    // A project that has left the list has no history to write to, so its note is simply removed.
    if (!project) return unended.ended(nameOf(projectId, place));

    const shown = { place, by, subject, startedAt };
    await whileUnderWay(project, shown, async () => {
      // Nobody is asked to unlock the keys for something that they have not pressed.
      const hasKey = await needs.keys.has(projectId).catch(() => false);
      if (id === null || !hasKey) return record(localPath, lost);
      const result = await awaitDeployment(followingOf(projectId, place), { id, sent });
      // The note's lost entry also holds commit and subject, so it serves as the version here. The
      // new entry gets the present time, not that of the start.
      await record(localPath, recordOf(shown, lost, result));
    }).catch((error) => {
      // One record that cannot be written does not disturb the other sends being resumed. The note
      // stays, because whileUnderWay clears it only on success.
      console.error("[korvel] could not record a send that was cut off", describeError(error));
    });
  }

  /** Takes away what was sent last of a project that has left the list. */
  async function forget({ id, localPath }: KorvelProject): Promise<void> {
    // A deleted project folder gives null here, and its copies are removed all the same.
    const repo = await checkpoints.repository(localPath).catch(() => null);
    for (const place of placeNameSchema.options) {
      const name = nameOf(id, place);
      // Dev and Live are handled in turn, each after its running send has ended, because that send
      // still needs its copy.
      await onItsWay.get(name)?.ended;
      await removeCopy(repo, join(needs.copiesDir, name));
    }
    checkpoints.forget(localPath);
  }

  return {
    promoteProject: explaining(promoteProject),
    /** The project's sends that have not ended yet. */
    onItsWay: (projectId: string) =>
      [...onItsWay.values()]
        .filter(({ project }) => project.id === projectId)
        .map(({ shown }) => shown),
    resume,
    forget,
    // Stops only sends that have not chosen their version yet; it does not wait for those under
    // way.
    async quit() {
      isQuitting = true;
    },
  };
}

/**
 * The same name is the key in the map, the name of the note and the folder under copiesDir:
 * project p1 and Dev give "p1-dev". Changing its form would part old notes and copies from their
 * sends.
 */
function nameOf(projectId: string, place: PlaceName): string {
  return `${projectId}-${place}`;
}

/**
 * Only promoted counts as sent. A timed-out send to Live, for example, becomes from "dev", result
 * "failed" and failureKind "timed-out", while a good one has no failureKind at all. The deployment
 * id is null for results that carry no deployment.
 */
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
    failure: failureOf(result),
    ...(!isSent && { failureKind: result.state }),
  };
}
