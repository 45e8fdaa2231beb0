import { describeError } from "../describe-error";
import type { KnownProjects } from "../projects/known-projects";
import type { Checkpoints } from "./checkpoints";
import { isMerging } from "./is-merging";

const LEAST_GAP_MS = 15_000;

type Needs = {
  knownProjects: KnownProjects;
  checkpoints: Checkpoints;
  /** Resolves once a folder that is getting its history has it, with what is to be left out of it. */
  historyStarted: (folder: string) => Promise<unknown>;
};

/** Keeps what is unsaved when the owner asks an assistant for something. */
export function createAutomaticKeep({ knownProjects, checkpoints, historyStarted }: Needs) {
  const lastKeeps = new Map<string, number>();
  const underWay = new Set<string>();
  const logged = new Set<string>();

  /** Never fails: what it was called for goes on without it. */
  async function keepBeforeRequest(projectId: string): Promise<void> {
    if (underWay.has(projectId)) return;
    underWay.add(projectId);
    try {
      await keepUnsavedWork(projectId);
    } catch (cause) {
      if (logged.has(projectId)) return;
      logged.add(projectId);
      console.error("[korvel] auto-checkpoint skipped", describeError(cause));
    } finally {
      underWay.delete(projectId);
    }
  }

  async function keepUnsavedWork(projectId: string): Promise<void> {
    // The owner may set the computer's clock back.
    const now = performance.now();
    if (now - (lastKeeps.get(projectId) ?? -LEAST_GAP_MS) < LEAST_GAP_MS) return;
    const folder = await knownProjects.projectFolderOf(projectId);
    if (folder === null) return;
    await historyStarted(folder);
    if (isMerging(await checkpoints.repository(folder))) return;
    const kept = await checkpoints.keepUnsaved(folder, automaticTitle(new Date()));
    if (kept) lastKeeps.set(projectId, now);
  }

  return keepBeforeRequest;
}

/** In English, as everything that Korvel writes into the project. */
export function automaticTitle(time: Date): string {
  const [hours, minutes] = [time.getHours(), String(time.getMinutes()).padStart(2, "0")];
  const clock = `${hours % 12 || 12}:${minutes} ${hours < 12 ? "am" : "pm"}`;
  return `Unsaved work before what you asked at ${clock}`;
}
