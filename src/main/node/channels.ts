import {
  nodeSetupInstallChannel,
  nodeSetupStatusChannel,
} from "../../../shared/contract/node-setup";
import type { Registry } from "../ipc/registry";
import type { KnownProjects } from "../projects/known-projects";
import type { NodeManager } from "./node-manager";

type Needs = { knownProjects: KnownProjects; nodeManager: NodeManager };

export function registerNodeSetup(registry: Registry, needs: Needs): void {
  const { nodeManager, knownProjects } = needs;
  const { projectFolderOf } = knownProjects;

  registry.register(nodeSetupStatusChannel, async ({ projectId }) =>
    nodeManager.status(await projectFolderOf(projectId)),
  );
  registry.register(nodeSetupInstallChannel, async ({ projectId }) =>
    nodeManager.install(await projectFolderOf(projectId)),
  );
}
