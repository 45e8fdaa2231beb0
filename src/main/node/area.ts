import { join } from "node:path";
import { nodeSetupProgressEvent } from "../../../shared/contract/node-setup";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import { pushToAll } from "../ipc/push";
import type { KnownProjects } from "../projects/known-projects";
import type { UserPath } from "../system/user-path";
import { registerNodeSetup } from "./channels";
import { createNodeManager, type NodeManager } from "./node-manager";

type Needs = { shell: Shell; platform: string; knownProjects: KnownProjects; userPath: UserPath };
type Node = Area & Pick<NodeManager, "activeBinDir">;

export function createNodeArea({ shell, platform, knownProjects, userPath }: Needs): Node {
  const { userData, resources } = shell.app.folders;
  const nodeManager = createNodeManager({
    managedRoot: join(userData, "node"),
    unpackProgram: join(resources, "core", "unpack-program.js"),
    userPath,
    platform,
    arch: process.arch,
    fetchImpl: fetch,
  });

  nodeManager.onProgress((state) => pushToAll(shell.windows, nodeSetupProgressEvent, state));

  return {
    activeBinDir: nodeManager.activeBinDir,
    // The window need not wait for it.
    start: async () => void nodeManager.refresh(),
    channels: (registry) => registerNodeSetup(registry, { knownProjects, nodeManager }),
  };
}
