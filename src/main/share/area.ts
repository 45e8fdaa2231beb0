/*
 * Puts together the sharing of a project's local app and ties it to the life of the app. Requests
 * arrive through the channels, each change of state is pushed to the windows, and links end when
 * their project goes or the app quits.
 */
import { join } from "node:path";
import { shareProgressEvent } from "../../../shared/contract/share";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import type { BuildSettings } from "../build-settings";
import { pushToAll } from "../ipc/push";
import type { ProjectStore } from "../projects/project-store";
import type { LocalApps } from "../run/local-apps";
import { registerShare } from "./channels";
import { artifactFor } from "./cloudflared-artifact";
import { createCloudflaredManager } from "./cloudflared-manager";
import { createShareManager } from "./share-manager";

type Needs = {
  shell: Shell;
  platform: string;
  digests: BuildSettings["cloudflaredDigests"];
  projectStore: ProjectStore;
  localApps: LocalApps;
};

export function createShareArea(needs: Needs): Area {
  const { shell, platform, digests, projectStore, localApps } = needs;
  const { userData, resources } = shell.app.folders;
  // The manager for cloudflared is made inside and given away, so it can be reached only through
  // `shareManager`. Its artifact depends on both the platform and the processor of the running
  // process.
  const shareManager = createShareManager({
    cloudflaredManager: createCloudflaredManager({
      managedRoot: join(userData, "share"),
      artifact: artifactFor(platform, process.arch, digests),
      unpackProgram: join(resources, "core", "unpack-program.js"),
      fetchImpl: fetch,
    }),
    localApps,
    project: projectStore.get,
  });

  // Subscribed before the channels are handed out, so no request can change a state unheard.
  shareManager.onChange((projectId, state) =>
    pushToAll(shell.windows, shareProgressEvent, { projectId, state }),
  );

  return {
    channels: (registry) => registerShare(registry, shareManager),
    // Nobody could end its link any more.
    projectGone: ({ id }) => void shareManager.stop(id),
    quit: shareManager.stopAll,
  };
}
