import type { Place, PlaceState, Places, StoreState } from "../../../shared/contract/places";
import { t } from "../../../shared/texts/lookup";
import type { ProjectStore } from "../projects/project-store";
import type { RailwayClient } from "../railway/railway-client";

type Needs = {
  projectStore: Pick<ProjectStore, "get">;
  clientFor: (projectId: string) => Pick<RailwayClient, "newestDeployment">;
};
export type ReadPlaces = ReturnType<typeof createReadPlaces>;

/** Tells what Dev and Live are doing, as Railway sees them. */
export function createReadPlaces({ projectStore, clientFor }: Needs) {
  return async function readPlaces(projectId: string): Promise<Places> {
    const project = await projectStore.get(projectId);
    if (!project) throw new Error(t("main.noSuchProject"));

    async function read(place: Place): Promise<PlaceState> {
      return { place, store: await storeOf(place), behind: "unknown" };
    }
    async function storeOf({ railway }: Place): Promise<StoreState> {
      if (!railway?.serviceId) return { kind: "none" };
      const { environmentId, serviceId } = railway;
      const newest = await clientFor(projectId).newestDeployment({ environmentId, serviceId });
      return newest ? stateOf(newest) : { kind: "never-sent" };
    }
    const [dev, live] = await Promise.all([
      read({ name: "dev", railway: project.dev ?? null }),
      read({ name: "live", railway: project.live ?? null }),
    ]);
    return { dev, live };
  };
}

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
