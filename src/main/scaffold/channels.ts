import { scaffoldEnsureChannel } from "../../../shared/contract/kit";
import type { Registry } from "../ipc/registry";
import type { ProjectPorts } from "../ports/project-ports";
import type { KnownProjects } from "../projects/known-projects";
import { readScriptBodies } from "../run/project-scripts";
import type { Turns } from "../turns";
import type { Scaffolder } from "./scaffolder";

type Needs = {
  knownProjects: KnownProjects;
  ports: ProjectPorts;
  scaffolder: Scaffolder;
  inTurn: Turns;
};

export function registerScaffold(registry: Registry, needs: Needs): void {
  const { knownProjects, ports, scaffolder, inTurn } = needs;

  registry.register(scaffoldEnsureChannel, ({ projectId }) =>
    inTurn(projectId, async () => {
      const folder = await knownProjects.repoOf(projectId);
      const { port } = await ports.portFor(projectId, await readScriptBodies(folder));
      return scaffolder.ensure(folder, { port });
    }),
  );
}
