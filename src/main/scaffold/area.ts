import { existsSync } from "node:fs";
import { join } from "node:path";
import type { ScaffoldReport } from "../../../shared/contract/kit";
import type { Area } from "../area";
import { describeError } from "../describe-error";
import type { Git } from "../history/git";
import type { ProjectPorts } from "../ports/project-ports";
import type { KnownProjects } from "../projects/known-projects";
import { readScriptBodies } from "../run/project-scripts";
import { createTurns } from "../turns";
import { registerScaffold } from "./channels";
import { KIT } from "./kit";
import { COMMAND_FILE, createScaffolder } from "./scaffolder";

type Needs = { knownProjects: KnownProjects; ports: ProjectPorts; git: Pick<Git, "storesCrlf"> };
export type Equip = (projectId: string) => Promise<ScaffoldReport>;
type Scaffold = Area & {
  /** Puts into the project's folder what an assistant works with, and tells it the project's port. */
  equip: Equip;
  /**
   * Waits until the project's folder has what Korvel puts there. An assistant that cleans the folder
   * deletes its own instructions and commands too: they come back.
   */
  whenEquipped: (projectId: string) => Promise<void>;
};

export function createScaffoldArea({ knownProjects, ports, git }: Needs): Scaffold {
  const scaffolder = createScaffolder({ kit: KIT, storesCrlf: git.storesCrlf });
  const inTurn = createTurns();
  /** The folders that have been equipped in this run. */
  const equipped = new Set<string>();

  async function equipNow(projectId: string): Promise<ScaffoldReport> {
    const folder = await knownProjects.repoOf(projectId);
    const { port } = await ports.portFor(projectId, await readScriptBodies(folder));
    const report = await scaffolder.ensure(folder, { port });
    equipped.add(folder);
    return report;
  }

  async function equipAgain(projectId: string): Promise<void> {
    const folder = await knownProjects.projectFolderOf(projectId);
    if (folder === null || !equipped.has(folder)) return;
    if (existsSync(folder) && !existsSync(join(folder, COMMAND_FILE))) await equipNow(projectId);
  }

  const equip: Equip = (projectId) => inTurn(projectId, () => equipNow(projectId));
  return {
    equip,
    whenEquipped: (projectId) =>
      inTurn(projectId, () => equipAgain(projectId)).catch((cause) =>
        console.error("[korvel] could not equip a project again", describeError(cause)),
      ),
    channels: (registry) => registerScaffold(registry, equip),
  };
}
