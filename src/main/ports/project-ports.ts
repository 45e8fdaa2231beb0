import type { KorvelProject } from "../../../shared/contract/projects";
import { createListeners } from "../../../shared/listeners";
import type { ProjectStore } from "../projects/project-store";
import { createTurns } from "../turns";
import { isPortInUse } from "./is-port-in-use";
import { portInScript } from "./port-in-script";

const FIRST_PORT = 3100;
const HOW_MANY_TO_TRY = 200;
/** One follows another, or two projects that start together would get the same port. */
const CHOICE = "choice of a port";

/** `port` is null when none was free. */
type PortEstablishment = {
  port: number | null;
  /** Chosen and recorded just now. */
  established: boolean;
};
const NOTHING: PortEstablishment = { port: null, established: false };

export type ProjectPorts = ReturnType<typeof createProjectPorts>;

/** Gives every project a local port of its own, and is the only one to write it on its record. */
export function createProjectPorts(
  projectStore: Pick<ProjectStore, "require" | "list" | "update">,
) {
  const recorded = createListeners<[projectId: string, port: number]>();
  const inTurn = createTurns();

  /** The recorded port, or else one that a script names, or else the first free one. */
  function portFor(projectId: string, scripts: readonly string[]): Promise<PortEstablishment> {
    return inTurn(CHOICE, async () => {
      const { project, others } = await look(projectId);
      if (project.port) return { port: project.port, established: false };

      const taken = takenPorts(others);
      const named = scripts.map(portInScript).find((port) => port !== null && !taken.has(port));
      return record(projectId, named ?? (await freePort(taken)));
    });
  }

  /** Another port than the project has. */
  function movePort(projectId: string): Promise<PortEstablishment> {
    return inTurn(CHOICE, async () => {
      const { project, others } = await look(projectId);
      return record(projectId, await freePort(takenPorts([project, ...others])));
    });
  }

  async function look(projectId: string) {
    const project = await projectStore.require(projectId);
    const all = await projectStore.list();
    return { project, others: all.filter(({ id }) => id !== projectId) };
  }

  async function record(projectId: string, port: number | null): Promise<PortEstablishment> {
    if (port === null) return NOTHING;
    await projectStore.update(projectId, { port });
    recorded.tell(projectId, port);
    return { port, established: true };
  }

  return { portFor, movePort, onPortRecorded: recorded.add };
}

function takenPorts(projects: readonly KorvelProject[]): Set<number> {
  return new Set(projects.flatMap(({ port }) => port ?? []));
}

async function freePort(taken: ReadonlySet<number>): Promise<number | null> {
  for (let port = FIRST_PORT; port < FIRST_PORT + HOW_MANY_TO_TRY; port++) {
    if (!taken.has(port) && !(await isPortInUse(port))) return port;
  }
  return null;
}
