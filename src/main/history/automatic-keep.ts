import { describeError } from "../describe-error";
import type { KnownProjects } from "../projects/known-projects";
import type { Checkpoints } from "./checkpoints";
import { isMerging } from "./is-merging";

const MIN_GAP_MS = 15_000;

type Needs = {
  knownProjects: KnownProjects;
  checkpoints: Checkpoints;
  /** Resolves once a folder that is getting its history has it, with what is to be left out of it. */
  historyStarted: (folder: string) => Promise<unknown>;
};

/** Keeps what is unsaved when the owner asks an assistant for something. */
export function createAutomaticKeep({ knownProjects, checkpoints, historyStarted }: Needs) {
  const lastAutoCheckpoint = new Map<string, number>();
  const checkpointInFlight = new Set<string>();
  const loggedOnce = new Set<string>();

  /** Never fails: what it was called for goes on without it. */
  async function keepBeforeRequest(projectId: string): Promise<void> {
    if (checkpointInFlight.has(projectId)) return;
    checkpointInFlight.add(projectId);
    try {
      await keepUnsavedWork(projectId);
    } catch (cause) {
      if (loggedOnce.has(projectId)) return;
      loggedOnce.add(projectId);
      console.error("[korvel] auto-checkpoint skipped", describeError(cause));
    } finally {
      checkpointInFlight.delete(projectId);
    }
  }

  async function keepUnsavedWork(projectId: string): Promise<void> {
    // The owner may set the computer's clock back.
    const now = performance.now();
    if (now - (lastAutoCheckpoint.get(projectId) ?? -MIN_GAP_MS) < MIN_GAP_MS) return;
    const folder = await knownProjects.projectFolderOf(projectId);
    if (folder === null) return;
    await historyStarted(folder);
    if (isMerging(await checkpoints.repository(folder))) return;
    const kept = await checkpoints.keepUnsaved(folder, checkpointLabel(new Date()));
    if (kept) lastAutoCheckpoint.set(projectId, now);
  }

  return keepBeforeRequest;
}

/** In English, as everything that Korvel writes into the project. */
export function checkpointLabel(time: Date): string {
  const [hours, minutes] = [time.getHours(), String(time.getMinutes()).padStart(2, "0")];
  const clock = `${hours % 12 || 12}:${minutes} ${hours < 12 ? "am" : "pm"}`;
  return `Unsaved work before what you asked at ${clock}`;
}
