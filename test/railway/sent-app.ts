import { join } from "node:path";
import type { PatternReport } from "../../shared/contract/pattern";
import { createOwnersEnvironment } from "../../src/main/node/owners-environment";
import { createProjectStore } from "../../src/main/projects/project-store";
import {
  createPromoteCommands,
  type PROMOTE_COMMANDS,
} from "../../src/main/promote/promote-commands";
import { createReadPlaceLog } from "../../src/main/promote/read-place-log";
import { createReadPlaces } from "../../src/main/promote/read-places";
import { createSends } from "../../src/main/promote/sends";
import { createVersionsPicture } from "../../src/main/promote/versions-picture";
import { createHttpClient } from "../../src/main/providers/http-client";
import { renderDeclaration } from "../../src/main/railway/declaration";
import { createRailwayClient } from "../../src/main/railway/railway-client";
import { createRailwayTool } from "../../src/main/railway/railway-tool";
import { createTurns } from "../../src/main/turns";
import { temporaryFolder } from "../temporary-folder";
import { createKeeper, projectWith } from "../versions";
import { startRailway } from "./railway";
import { startRailwayTool } from "./railway-tool";

const KEY = "7b0e6a52-of-ana";
const START = { start: "npm run start", preDeploy: "npm run db:migrate" };
const DECLARATION = renderDeclaration({ stack: "node", appName: "Bakery", ...START });

type Options = {
  /** The app's, beside its declaration. */
  files?: Record<string, string>;
  /** Where the app is in its repository. */
  inside?: string;
};

/** An app with its two places at Railway, and what Korvel sends it with. */
export async function startSentApp({ files = {}, inside = "" }: Options = {}) {
  const app = { ...Object.fromEntries(DECLARATION), "server.js": "bread", ...files };
  const inRepository = Object.entries(app).map(([name, text]) => [join(inside, name), text]);
  const repository = projectWith(Object.fromEntries(inRepository));
  const folder = join(repository, inside);

  const environments = ["production", "dev"].map((name) => ({ id: `p1-${name}`, name }));
  const placesOf = (name: string, ...names: string[]) => ({
    id: `p1-${name}`,
    name,
    environments: names.map((environment) => `p1-${environment}`),
  });
  const services = [
    placesOf("web", "production", "dev"),
    placesOf("postgres-production", "production"),
    placesOf("postgres-dev", "dev"),
  ];
  const railway = await startRailway({
    projects: [{ id: "p1", name: "Bakery", environments, services }],
  });
  const tool = await startRailwayTool(railway.state);

  const projectStore = createProjectStore({ filePath: join(temporaryFolder(), "projects.json") });
  const { id: projectId } = await projectStore.create({ name: "Bakery", localPath: folder });
  await projectStore.update(projectId, {
    railwayProject: { projectId: "p1", workspaceId: "w1" },
    dev: { environmentId: "p1-dev", serviceId: "p1-web" },
    live: { environmentId: "p1-production", serviceId: "p1-web" },
  });

  const { checkpoints } = createKeeper();
  const http = createHttpClient("railway", { fetchImpl: fetch });
  const getToken = async () => KEY;
  const ownersEnvironment = createOwnersEnvironment({
    userPath: async () => ({ value: tool.path, trusted: true }),
    activeBinDir: () => null,
  });
  const report: PatternReport = {
    stack: "node",
    data: "keeps-data",
    parts: [],
    follows: true,
    canRun: true,
    startCommand: START.start,
    migrateCommand: START.preDeploy,
  };
  const steps: string[] = [];
  const pauses: number[] = [];
  const clientFor = () => createRailwayClient({ http, api: railway.api, getToken });
  const sends = createSends({
    projectStore,
    checkpoints,
    checkPattern: async () => report,
    keys: { get: getToken },
    clientFor,
    toolFor: () => createRailwayTool({ ownersEnvironment, getToken }),
    inTurn: createTurns(),
    copiesDir: join(temporaryFolder(), "sends"),
    pause: async (ms) => pauses.push(ms),
    report: ({ target, step, status }) => steps.push(`${target} ${step} ${status}`),
    changed() {},
  });
  const readVersions = createVersionsPicture({ projectStore, checkpoints, clientFor, sends });
  const readPlaces = createReadPlaces({ projectStore, clientFor });
  const readPlaceLog = createReadPlaceLog({ projectStore, clientFor });
  const runCommand = createPromoteCommands({ sends, readPlaces, readVersions });
  const noPicture = async () => "";
  return {
    railway,
    tool,
    repository,
    folder,
    report,
    steps,
    pauses,
    sends,
    send: (target: "dev" | "live") => sends.send({ projectId, target, by: "owner" }),
    places: () => readPlaces(projectId),
    log: (place: "dev" | "live") => readPlaceLog({ projectId, place }),
    versions: () => readVersions(projectId),
    korvel: (command: (typeof PROMOTE_COMMANDS)[number], ...args: string[]) =>
      runCommand(command, args, noPicture, projectId),
  };
}
