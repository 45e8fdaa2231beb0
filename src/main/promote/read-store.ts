/*
 * Answers for a single place what its newest deployment at Railway amounts to. Stored ids are
 * checked first, then latestDeploymentFor is asked, and stateOf turns the status word into a kind.
 * The answer is a fresh look at Railway and takes nothing from the record of sends.
 */
import type { PlaceName, StoreState } from "../../../shared/contract/places";
import type { KorvelProject } from "../../../shared/contract/projects";
import { latestDeploymentFor } from "../railway/place-deployment";
import type { RailwayClient } from "../railway/railway-client";

/** Tells what a place is doing, as Railway sees it. */
export async function readStore(
  client: Pick<RailwayClient, "newestDeployment" | "environments">,
  { railwayProject, ...places }: Pick<KorvelProject, "railwayProject" | PlaceName>,
  place: PlaceName,
): Promise<StoreState> {
  // A place that is null or absent gives an empty object here, so both ids are undefined and the
  // next line answers none without asking Railway.
  const { environmentId, serviceId } = places[place] ?? {};
  if (!railwayProject || !environmentId || !serviceId) return { kind: "none" };
  const { projectId } = railwayProject;
  const newest = await latestDeploymentFor(client, { projectId, environmentId, serviceId });
  if (newest === "no-place") return { kind: "gone" };
  // A null deployment means that the place exists but has received nothing.
  return newest ? stateOf(newest) : { kind: "never-sent" };
}

/**
 * Only working carries a time, taken from createdAt, which may be null. REMOVED, REMOVING and
 * SKIPPED give the same gone as a missing place, so callers cannot tell these apart.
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
