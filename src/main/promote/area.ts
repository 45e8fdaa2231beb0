/*
 * Puts together the parts that send versions and show what is where, and hands them to the app as
 * channels, commands and hooks for start, quit and a project that goes. One `sends` is shared by
 * all of them, so the picture of versions, the window's requests and the assistant's commands work
 * with the same sends. Progress and new versions are pushed to all windows. The parts that only
 * look get a client that doesn't ask again for the keys.
 */
import { join } from "node:path";
import { setTimeout as pause } from "node:timers/promises";
import { promoteCommandSchema } from "../../../shared/contract/assistant";
import { versionsChangedEvent } from "../../../shared/contract/place-versions";
import { promoteProgressEvent } from "../../../shared/contract/send";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import { commandFamily } from "../assistant/command-family";
import type { RailwayFor } from "../credentials/area";
import type { RailwayKeys } from "../credentials/railway-keys";
import type { LiveAccess } from "../db/live-access";
import type { PlaceDatabases } from "../db/place-databases";
import { describeError } from "../describe-error";
import type { Checkpoints } from "../history/checkpoints";
import type { Git } from "../history/git";
import { pushToAll } from "../ipc/push";
import type { PatternWatch } from "../pattern/pattern-watch";
import type { ProjectStore } from "../projects/project-store";
import type { Railway } from "../railway/area";
import { registerPromote } from "./channels";
import { createMigrationsBehind } from "./migrations-behind";
import { createPromoteCommands } from "./promote-commands";
import { createReadAllPlaces } from "./read-all-places";
import { createReadPlaceLog } from "./read-place-log";
import { createSends } from "./sends";
import { createVersionsPicture } from "./versions-picture";

type Needs = {
  shell: Shell;
  projectStore: ProjectStore;
  checkpoints: Checkpoints;
  patternWatch: PatternWatch;
  railwayKeys: RailwayKeys;
  railwayFor: RailwayFor;
  /**
   * Just the two functions of Railway that sending needs, so a test or caller has to supply no
   * more.
   */
  railway: Pick<Railway, "railwayCliFor" | "inTurn">;
  git: Git;
  placeDatabases: PlaceDatabases;
  liveAccess: LiveAccess;
};

/** Sends versions of the app to Dev and Live, and knows what went where. */
export function createPromoteArea(needs: Needs): Area {
  // Two names change here: `railwayKeys` becomes `keys`, and below `railwayFor` becomes
  // `clientFor`.
  const { shell, projectStore, checkpoints, patternWatch, railwayKeys: keys, railway } = needs;
  const { railwayFor: clientFor, git, placeDatabases, liveAccess } = needs;
  const sends = createSends({
    projectStore,
    checkpoints,
    checkPattern: patternWatch.check,
    keys,
    clientFor,
    railwayCliFor: railway.railwayCliFor,
    shapeInTurn: railway.inTurn,
    copiesDir: join(shell.app.folders.userData, "sends"),
    pause,
    // The windows are looked up at each report, not once when the area is made.
    report: (progress) => pushToAll(shell.windows, promoteProgressEvent, progress),
    versionsChanged: (projectId) => pushToAll(shell.windows, versionsChangedEvent, { projectId }),
  });
  /** What is only looked at asks nobody anew to unlock the keys. */
  const looking = {
    projectStore,
    // Hides the outer `clientFor` for those who are given `looking`. Handing them the outer one
    // instead would drop `askAgain: false`, and a mere look could ask for the keys.
    clientFor: (projectId: string) => clientFor(projectId, { askAgain: false }),
  };
  // Has to come after `sends`, which it is given.
  const versionsFor = createVersionsPicture({ ...looking, checkpoints, sends });

  const migrationsBehind = createMigrationsBehind({
    trackedFiles: git.trackedFiles,
    withReader: placeDatabases.withReader,
    // The stack is asked for with a new check each time, so it isn't kept from when the area was
    // made.
    stackOf: async (projectId) => (await patternWatch.check(projectId)).stack,
  });
  const readAllPlaces = createReadAllPlaces({ ...looking, migrationsBehind });
  // Takes the outer `clientFor`, without `askAgain: false`, unlike the readers above.
  const readPlaceLog = createReadPlaceLog({ projectStore, clientFor });

  return {
    // A folder that answers late must not hold up the window.
    async start() {
      // Not awaited, so `start` is done at once. The catch is needed for that reason: nobody else
      // would receive the failure, and it would be an unhandled rejection.
      sends.resume().catch((error) => {
        console.error("[korvel] could not read what was being sent", describeError(error));
      });
    },
    // Window and assistant are given the same `sends` and readers, so a change to one of these
    // reaches both.
    channels: (registry) =>
      registerPromote(registry, { sends, readAllPlaces, readPlaceLog, versionsFor, keys }),
    commands: commandFamily(
      promoteCommandSchema.options,
      createPromoteCommands({ projectStore, sends, readAllPlaces, versionsFor, liveAccess }),
    ),
    projectGone(project) {
      // Also runs on by itself: the removal of the project doesn't wait for it, and a failure is
      // logged without holding that up.
      sends.forget(project).catch((error) => {
        console.error("[korvel] could not remove what was sent of a project", describeError(error));
      });
    },
    quit: sends.quit,
  };
}
