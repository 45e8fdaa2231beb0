/*
 * Builds one picture of both places of a project by asking three things at once: the state of Dev,
 * the state of Live, and how far their databases are behind. Each place goes from its stored ids
 * to its newest deployment and then through stateOf, which turns Railway's status word into a
 * kind. Only the database question has a time limit here; a rejection from one of the three before
 * all are settled rejects the whole answer.
 */
import { setTimeout as pause } from "node:timers/promises";
import type { Place, PlaceName, Places, StoreState } from "../../../shared/contract/places";
import { t } from "../../../shared/texts/lookup";
import type { ProjectStore } from "../projects/project-store";
import { explaining } from "../railway/explaining";
import { newestAtPlace } from "../railway/place-deployment";
import type { RailwayClient } from "../railway/railway-client";
import type { MigrationsBehind } from "./migrations-behind";

/** A database that sleeps must not hold up what else there is to tell. */
const MOST_LOOKING_MS = 5000;
/**
 * Has the same two keys as a real answer, so the code that reads behind.dev and behind.live need
 * not know which side won the race.
 */
const UNKNOWN = { dev: "unknown", live: "unknown" } as const;

type Needs = {
  projectStore: Pick<ProjectStore, "get">;
  clientFor: (projectId: string) => Pick<RailwayClient, "newestDeployment" | "environments">;
  migrationsBehind: MigrationsBehind;
};
export type ReadPlaces = ReturnType<typeof createReadPlaces>;

/** Tells what Dev and Live are doing, as Railway sees them, and what their databases have to run. */
export function createReadPlaces({ projectStore, clientFor, migrationsBehind }: Needs) {
  return explaining(async (projectId: string): Promise<Places> => {
    const project = await projectStore.get(projectId);
    if (!project) throw new Error(t("main.noSuchProject"));

    const { railwayProject } = project;
    async function storeOf({ railway }: Place): Promise<StoreState> {
      if (!railwayProject || !railway?.serviceId) return { kind: "none" };
      const { environmentId, serviceId } = railway;
      const service = { projectId: railwayProject.projectId, environmentId, serviceId };
      const newest = await newestAtPlace(clientFor(projectId), service);
      // "no-place" must be told apart from an empty answer: the first means gone, the second that
      // nothing was sent yet.
      if (newest === "no-place") return { kind: "gone" };
      return newest ? stateOf(newest) : { kind: "never-sent" };
    }
    const places: Record<PlaceName, Place> = {
      dev: { name: "dev", railway: project.dev ?? null },
      live: { name: "live", railway: project.live ?? null },
    };
    // When migrationsBehind takes longer than 5000 ms, both places get "unknown" and its late
    // answer is ignored, though the work itself is not cancelled. With ref false the timer does
    // not keep the process running.
    const [dev, live, behind] = await Promise.all([
      storeOf(places.dev),
      storeOf(places.live),
      Promise.race([migrationsBehind(project), pause(MOST_LOOKING_MS, UNKNOWN, { ref: false })]),
    ]);
    return {
      dev: { place: places.dev, store: dev, behind: behind.dev },
      live: { place: places.live, store: live, behind: behind.live },
    };
  });
}

/**
 * Upper-casing comes first, so "Crashed" and "CRASHED" both give failed with which set to
 * "CRASHED". A word outside the list, such as "PAUSED", becomes unreadable and carries the word
 * along instead of being taken for a known state.
 */
function stateOf(deployment: { status: string; createdAt: string | null }): StoreState {
  const which = deployment.status.toUpperCase();
  switch (which) {
    case "SUCCESS":
      return { kind: "there" };
    case "SLEEPING":
      return { kind: "resting" };
    case "QUEUED":
    case "INITIALIZING":
    case "BUILDING":
    case "DEPLOYING":
      return { kind: "working", which, since: deployment.createdAt };
    case "FAILED":
    case "CRASHED":
      return { kind: "failed", which };
    case "NEEDS_APPROVAL":
    case "WAITING":
      return { kind: "waiting" };
    case "REMOVED":
    case "REMOVING":
    case "SKIPPED":
      return { kind: "gone" };
    default:
      return { kind: "unreadable", because: which };
  }
}
