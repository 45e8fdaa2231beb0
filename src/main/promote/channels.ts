import { versionsReadChannel } from "../../../shared/contract/place-versions";
import { promoteStartChannel } from "../../../shared/contract/send";
import type { RailwayKeys } from "../credentials/railway-keys";
import type { Registry } from "../ipc/registry";
import { withBadKeyForgotten } from "../railway/key-reach";
import type { Sends } from "./sends";
import type { ReadVersions } from "./versions-picture";

type Needs = { sends: Sends; readVersions: ReadVersions; keys: Pick<RailwayKeys, "forget"> };

export function registerPromote(registry: Registry, { sends, readVersions, keys }: Needs): void {
  registry.register(promoteStartChannel, ({ projectId, target }) =>
    withBadKeyForgotten(
      () => keys.forget(projectId),
      () => sends.send({ projectId, target, by: "owner" }),
    ),
  );
  registry.register(versionsReadChannel, ({ projectId }) => readVersions(projectId));
}
