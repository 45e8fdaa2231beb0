import { versionsReadChannel } from "../../../shared/contract/place-versions";
import { placesReadChannel } from "../../../shared/contract/places";
import { promoteStartChannel } from "../../../shared/contract/send";
import type { RailwayKeys } from "../credentials/railway-keys";
import type { Registry } from "../ipc/registry";
import { withBadKeyForgotten } from "../railway/key-reach";
import type { ReadPlaces } from "./read-places";
import type { Sends } from "./sends";
import type { ReadVersions } from "./versions-picture";

type Needs = {
  sends: Sends;
  readPlaces: ReadPlaces;
  readVersions: ReadVersions;
  keys: Pick<RailwayKeys, "forget">;
};

export function registerPromote(registry: Registry, needs: Needs): void {
  const { sends, readPlaces, readVersions, keys } = needs;
  registry.register(promoteStartChannel, ({ projectId, target }) =>
    withBadKeyForgotten(
      () => keys.forget(projectId),
      () => sends.send({ projectId, target, by: "owner" }),
    ),
  );
  registry.register(placesReadChannel, ({ projectId }) => readPlaces(projectId));
  registry.register(versionsReadChannel, ({ projectId }) => readVersions(projectId));
}
