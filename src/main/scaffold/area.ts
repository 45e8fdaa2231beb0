import type { Area } from "../area";
import type { Git } from "../history/git";
import type { ProjectPorts } from "../ports/project-ports";
import type { KnownProjects } from "../projects/known-projects";
import { registerScaffold } from "./channels";
import { KIT } from "./kit";
import { createScaffolder, type Scaffolder } from "./scaffolder";

type Needs = { knownProjects: KnownProjects; ports: ProjectPorts; git: Git };
type Scaffold = Area & { scaffolder: Scaffolder };

export function createScaffoldArea({ knownProjects, ports, git }: Needs): Scaffold {
  const scaffolder = createScaffolder({ kit: KIT, storesCrlf: git.storesCrlf });
  return {
    scaffolder,
    channels: (registry) => registerScaffold(registry, { knownProjects, ports, scaffolder }),
  };
}
