/*
 * Connects four share channels to the share manager: each handler takes the project's id from the
 * request and hands it on. Three pass the manager's answer through as it is, while the fourth
 * wraps the result as `answering`.
 */
import {
  shareAppAnswersChannel,
  shareStartChannel,
  shareStatusChannel,
  shareStopChannel,
} from "../../../shared/contract/share";
import type { Registry } from "../ipc/registry";
import type { ShareManager } from "./share-manager";

export function registerShare(registry: Registry, shareManager: ShareManager): void {
  registry.register(shareStatusChannel, async ({ projectId }) => shareManager.status(projectId));
  registry.register(shareStartChannel, ({ projectId }) => shareManager.start(projectId));
  registry.register(shareStopChannel, async ({ projectId }) => shareManager.stop(projectId));
  registry.register(shareAppAnswersChannel, async ({ projectId }) => ({
    answering: await shareManager.canShare(projectId),
  }));
}
