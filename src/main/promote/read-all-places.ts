import { setTimeout as pause } from "node:timers/promises";
import type { Place, PlaceName, Places } from "../../../shared/contract/places";
import type { ProjectStore } from "../projects/project-store";
import { explaining } from "../railway/explaining";
import type { RailwayClient } from "../railway/railway-client";
import type { MigrationsBehind } from "./migrations-behind";
import { readStore } from "./read-store";

/** A database that sleeps must not hold up what else there is to tell. */
const MOST_LOOKING_MS = 5000;
const UNKNOWN = { dev: "unknown", live: "unknown" } as const;

type Needs = {
  projectStore: Pick<ProjectStore, "require">;
  clientFor: (projectId: string) => Pick<RailwayClient, "newestDeployment" | "environments">;
  migrationsBehind: MigrationsBehind;
};
export type ReadAllPlaces = ReturnType<typeof createReadAllPlaces>;

/** Tells what Dev and Live are doing, as Railway sees them, and what their databases have to run. */
export function createReadAllPlaces({ projectStore, clientFor, migrationsBehind }: Needs) {
  return explaining(async (projectId: string): Promise<Places> => {
    const project = await projectStore.require(projectId);

    const client = clientFor(projectId);
    const places: Record<PlaceName, Place> = {
      dev: { name: "dev", railway: project.dev ?? null },
      live: { name: "live", railway: project.live ?? null },
    };
    const [dev, live, behind] = await Promise.all([
      readStore(client, project, "dev"),
      readStore(client, project, "live"),
      Promise.race([
        // Dev and Live are up also while the project's folder is away.
        migrationsBehind(project).catch(() => UNKNOWN),
        pause(MOST_LOOKING_MS, UNKNOWN, { ref: false }),
      ]),
    ]);
    return {
      dev: { place: places.dev, store: dev, behind: behind.dev },
      live: { place: places.live, store: live, behind: behind.live },
    };
  });
}
