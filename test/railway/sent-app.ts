/*
 * Builds a small app in a repository, links it to a project at the local Railway and wires
 * Korvel's real sending, reading and command code around the two. All the parts share one project
 * store and one way to get a Railway client, so what a send changes is seen by the versions, the
 * logs and the commands. Only a few edges are replaced, among them the pattern check, the pauses
 * and the look at migrations. Progress and pauses are recorded in arrays for tests to read.
 */
import { join } from "node:path";
import type { PromoteCommand } from "../../shared/contract/assistant";
import type { PatternReport } from "../../shared/contract/pattern";
import { createLiveAccess } from "../../src/main/db/live-access";
import { createPromoteCommands } from "../../src/main/promote/promote-commands";
import { createReadAllPlaces } from "../../src/main/promote/read-all-places";
import { createReadPlaceLog } from "../../src/main/promote/read-place-log";
import { createSends } from "../../src/main/promote/sends";
import { createVersionsPicture } from "../../src/main/promote/versions-picture";
import { renderRailwayDeclaration } from "../../src/main/railway/declaration";
import { createTurns } from "../../src/main/turns";
import { temporaryFolder } from "../temporary-folder";
import { createKeeper, projectWith } from "../versions";
import { startPlaces } from "./places";

const START = { start: "npm run start", preDeploy: "npm run db:migrate" };
const DECLARATION = renderRailwayDeclaration({ stack: "node", appName: "Bakery", ...START });
const REPORT: PatternReport = {
  stack: "node",
  data: "keeps-data",
  parts: [],
  follows: true,
  canRun: true,
  startCommand: START.start,
  migrateCommand: START.preDeploy,
};
const NO_DATABASE = { port: 1 };

/** An app that is set up at a Railway on this computer, with what sends it there. */
export async function startSentApp({ inside = "" } = {}) {
  // The declaration's files come first, so the app already has what Railway needs before anything
  // is sent.
  const app = Object.entries({ ...Object.fromEntries(DECLARATION), "server.js": "bread" });
  const repository = projectWith(
    Object.fromEntries(app.map(([name, text]) => [join(inside, name), text])),
  );
  // With an empty "inside" this is the repository itself; otherwise the app is in a folder below
  // its root.
  const folder = join(repository, inside);

  const places = await startPlaces(NO_DATABASE);
  const { railway, tool, projectStore, railwayKeys, railwayFor: clientFor, railwayCliFor } = places;
  const projectId = places.project.id;
  // The store must know the folder before anything is sent. The object in places.project is older
  // than this, so the returned project is given the path again.
  await projectStore.update(projectId, { localPath: folder });

  const { checkpoints } = createKeeper();
  const steps: string[] = [];
  const pauses: number[] = [];
  const copiesDir = join(temporaryFolder(), "sends");
  // Another call shares the store, the checkpoints, the copies and both records, but has turns of
  // its own. The versions and the commands below stay with the first one.
  const startSends = () =>
    createSends({
      projectStore,
      checkpoints,
      checkPattern: async () => REPORT,
      keys: railwayKeys,
      clientFor,
      railwayCliFor,
      shapeInTurn: createTurns(),
      copiesDir,
      // It notes the length and goes on at once, so no test waits for real.
      pause: async (ms) => pauses.push(ms),
      // An entry has the target, the step and its status with spaces between them, in the order
      // they were reported.
      report: ({ target, step, status }) => steps.push(`${target} ${step} ${status}`),
      versionsChanged() {},
    });
  const sends = startSends();
  const versionsFor = createVersionsPicture({ projectStore, checkpoints, clientFor, sends });
  const readPlaceLog = createReadPlaceLog({ projectStore, clientFor });
  const readAllPlaces = createReadAllPlaces({
    projectStore,
    clientFor,
    migrationsBehind: async () => ({ dev: [], live: "unknown" }),
  });
  const liveAccess = createLiveAccess(places);
  const runCommand = createPromoteCommands({
    projectStore,
    sends,
    readAllPlaces,
    versionsFor,
    liveAccess,
  });
  const noPicture = async () => "";
  return {
    railway,
    tool,
    projectStore,
    repository,
    folder,
    copiesDir,
    project: { ...places.project, localPath: folder },
    steps,
    pauses,
    sends,
    /** As the next run of Korvel does. */
    startSends,
    send: (target: "dev" | "live") => sends.promoteProject({ projectId, target, by: "owner" }),
    log: (place: "dev" | "live") => readPlaceLog({ projectId, place }),
    versions: () => versionsFor(projectId),
    korvel: (command: PromoteCommand, ...args: string[]) =>
      runCommand(command, args, noPicture, projectId),
  };
}
