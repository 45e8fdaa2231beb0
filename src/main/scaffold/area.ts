import KORVEL_COMMAND from "../../../kit/bin/korvel?raw";
import type { Area } from "../area";
import type { ProjectPorts } from "../ports/project-ports";
import type { KnownProjects } from "../projects/known-projects";
import { registerScaffold } from "./channels";
import { createScaffolder, type Scaffolder } from "./scaffolder";

type Needs = { knownProjects: KnownProjects; ports: ProjectPorts };
type Scaffold = Area & { scaffolder: Scaffolder };

export function createScaffoldArea({ knownProjects, ports }: Needs): Scaffold {
  const scaffolder = createScaffolder({ command: KORVEL_COMMAND });
  return {
    scaffolder,
    channels: (registry) => registerScaffold(registry, { knownProjects, ports, scaffolder }),
  };
}
