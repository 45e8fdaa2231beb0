import { join } from "node:path";
import { createRailwayKeys } from "../../src/main/credentials/railway-keys";
import { createOwnersEnvironment } from "../../src/main/node/owners-environment";
import { createProjectStore } from "../../src/main/projects/project-store";
import { createHttpClient } from "../../src/main/providers/http-client";
import { createRailwayCli } from "../../src/main/railway/railway-cli";
import { createRailwayClient } from "../../src/main/railway/railway-client";
import { plainVault } from "../plain-vault";
import { temporaryFolder } from "../temporary-folder";
import { type RailwayState, startRailway } from "./railway";
import { startRailwayTool } from "./railway-tool";

const KEY = "7b0e6a52-of-ana";
const [LIVE, DEV] = ["p1-production", "p1-dev"];
/** What Railway keeps of an app whose Dev and Live have a database each. */
export const TWO_PLACES: RailwayState["projects"] = [
  {
    id: "p1",
    name: "Bakery",
    environments: [
      { id: LIVE, name: "production" },
      { id: DEV, name: "dev" },
    ],
    services: [
      { id: "web", name: "web", environments: [LIVE, DEV] },
      { id: "live-data", name: "postgres-production", environments: [LIVE] },
      { id: "dev-data", name: "postgres-dev", environments: [DEV] },
    ],
  },
];
/** What Korvel keeps of it. */
export const BOTH_SET_UP = {
  railwayProject: { projectId: "p1", workspaceId: "w1" },
  live: { environmentId: LIVE, serviceId: "web" },
  dev: { environmentId: DEV, serviceId: "web" },
};

/** A project that is set up at a Railway on this computer, whose databases all are this PostgreSQL. */
export async function startPlaces({ port }: { port: number }) {
  const postgres = { port, user: "ada", password: "secret", database: "postgres" };
  const railway = await startRailway({ projects: structuredClone(TWO_PLACES), postgres });
  const projectStore = createProjectStore({ filePath: join(temporaryFolder(), "projects.json") });
  const { id } = await projectStore.create({ name: "Bakery", localPath: temporaryFolder() });
  const project = await projectStore.update(id, BOTH_SET_UP);
  const vault = plainVault();
  await vault.set(`railway:${id}`, KEY);
  const railwayKeys = createRailwayKeys({ vault, beforeRailwayKeyGoes: async () => {} });

  const tool = await startRailwayTool(railway.state);
  const path = { value: tool.path, trusted: true };
  const ownersEnvironment = createOwnersEnvironment({
    userPath: async () => path,
    activeBinDir: () => null,
  });
  const railwayThrough = (fetchImpl: typeof fetch) => {
    const http = createHttpClient("railway", { fetchImpl });
    return (projectId: string) =>
      createRailwayClient({ http, api: railway.api, getToken: () => railwayKeys.get(projectId) });
  };
  return {
    railway,
    projectStore,
    project,
    vault,
    railwayKeys,
    railwayThrough,
    railwayFor: railwayThrough(fetch),
    tool,
    path,
    railwayCliFor: (projectId: string) =>
      createRailwayCli({ ownersEnvironment, getToken: () => railwayKeys.get(projectId) }),
  };
}
