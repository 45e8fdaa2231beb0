import {
  shareAppAnswersChannel,
  shareStartChannel,
  shareStatusChannel,
  shareStopChannel,
} from "../../../shared/contract/share";
import type { Registry } from "../ipc/registry";
import type { LocalApps } from "../run/local-apps";
import type { ShareManager } from "./share-manager";

type Needs = { shareManager: ShareManager; localApps: Pick<LocalApps, "of"> };

export function registerShare(registry: Registry, { shareManager, localApps }: Needs): void {
  registry.register(shareStatusChannel, async ({ projectId }) => shareManager.status(projectId));
  registry.register(shareStartChannel, ({ projectId }) => shareManager.start(projectId));
  registry.register(shareStopChannel, async ({ projectId }) => shareManager.stop(projectId));
  registry.register(shareAppAnswersChannel, async ({ projectId }) => ({
    answering: localApps.of(projectId)?.answers ?? false,
  }));
}
