import type { Area } from "../area";
import type { Git } from "../history/git";
import type { ProjectPorts } from "../ports/project-ports";
import type { KnownProjects } from "../projects/known-projects";
import { createTurns } from "../turns";
import { registerScaffold } from "./channels";
import { KIT } from "./kit";
import { createScaffolder, type Scaffolder } from "./scaffolder";

type Needs = { knownProjects: KnownProjects; ports: ProjectPorts; git: Git };
type Scaffold = Area & {
  scaffolder: Scaffolder;
  /** Waits until the project's folder has what Korvel is just putting there. */
  whenEquipped: (projectId: string) => Promise<void>;
};

export function createScaffoldArea({ knownProjects, ports, git }: Needs): Scaffold {
  const scaffolder = createScaffolder({ kit: KIT, storesCrlf: git.storesCrlf });
  const inTurn = createTurns();
  return {
    scaffolder,
    whenEquipped: (projectId) => inTurn(projectId, async () => {}),
    channels: (registry) =>
      registerScaffold(registry, { knownProjects, ports, scaffolder, inTurn }),
  };
}
