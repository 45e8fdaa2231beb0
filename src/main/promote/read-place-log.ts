/*
 * Looks up the stored project, asks Railway for the newest deployment at the chosen place and
 * hands its id to readLogs for the lines.
 */
import type { PlaceName } from "../../../shared/contract/places";
import type { ProjectStore } from "../projects/project-store";
import { explaining } from "../railway/explaining";
import type { RailwayClient } from "../railway/railway-client";
import { readLogs } from "./read-logs";

type Needs = {
  projectStore: Pick<ProjectStore, "get">;
  clientFor: (projectId: string) => RailwayClient;
};
type Wanted = { projectId: string; place: PlaceName };
export type ReadPlaceLog = ReturnType<typeof createReadPlaceLog>;

/** Reads what Railway has written about the newest deployment of a place. */
export function createReadPlaceLog({ projectStore, clientFor }: Needs) {
  return explaining(async ({ projectId, place }: Wanted): Promise<{ lines: string[] }> => {
    const railway = (await projectStore.get(projectId))?.[place];
    // An unknown project, a place that is not set up and a place without a service all end here
    // with no lines, before a client is made.
    if (!railway?.serviceId) return { lines: [] };
    const { environmentId, serviceId } = railway;
    const client = clientFor(projectId);
    const newest = await client.newestDeployment({ environmentId, serviceId });
    // Nothing deployed yet gives an empty list too, but a refusal from Railway still rejects.
    return { lines: newest ? await readLogs(client, newest.id) : [] };
  });
}
