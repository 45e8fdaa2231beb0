/*
 * Puts together what the app does with Railway: a maker of command line tools per project, the
 * setup built upon it, and the turns that both the setup and outside callers take. Nothing is
 * registered until `channels` is called with a registry, and `quit` is handed straight on from the
 * setup.
 */
import { railwaySetupProgressEvent } from "../../../shared/contract/railway-setup";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import type { RailwayKeys } from "../credentials/railway-keys";
import { pushToAll } from "../ipc/push";
import { createOwnersEnvironment } from "../node/owners-environment";
import type { PatternWatch } from "../pattern/pattern-watch";
import type { ProjectStore } from "../projects/project-store";
import type { UserPath } from "../system/user-path";
import { createTurns, type Turns } from "../turns";
import { registerRailwaySetup } from "./channels";
import { createRailwayCli, type RailwayCli } from "./railway-cli";
import type { RailwayClient } from "./railway-client";
import { createRailwaySetup } from "./railway-setup";

type Needs = {
  shell: Shell;
  projectStore: ProjectStore;
  railwayKeys: RailwayKeys;
  railwayFor: (projectId: string) => RailwayClient;
  patternWatch: PatternWatch;
  userPath: UserPath;
  /** The folder of the Node.js that Korvel keeps, when there is one. */
  activeBinDir: () => string | null;
};

export type Railway = Area & {
  railwayCliFor: (projectId: string) => RailwayCli;
  /** What a folder is linked to at Railway, and what is done with it there, is one turn of the project. */
  inTurn: Turns;
};

export function createRailwayArea(needs: Needs): Railway {
  const { shell, projectStore, railwayKeys, railwayFor, patternWatch } = needs;
  const ownersEnvironment = createOwnersEnvironment(needs);
  // One set of turns is given to the setup and also returned. A caller with a set of its own would
  // not wait for the setup, and could link the folder elsewhere between two of its steps.
  const inTurn = createTurns();
  // The key is passed as a function, so making a tool doesn't read it yet.
  const railwayCliFor = (projectId: string) =>
    createRailwayCli({ ownersEnvironment, getToken: () => railwayKeys.get(projectId) });
  const setup = createRailwaySetup({
    projectStore,
    keys: railwayKeys,
    clientFor: railwayFor,
    railwayCliFor,
    ownersEnvironment,
    checkPattern: patternWatch.check,
    inTurn,
    // The windows are looked up anew for each message, not once when the area is made.
    emitProgress: (progress) => pushToAll(shell.windows, railwaySetupProgressEvent, progress),
  });

  return {
    railwayCliFor,
    inTurn,
    channels: (registry) => registerRailwaySetup(registry, setup),
    quit: setup.quit,
  };
}
