import { versionsReadChannel } from "../../../shared/contract/place-versions";
import { placeLogChannel, placesReadChannel } from "../../../shared/contract/places";
import { promoteStartChannel } from "../../../shared/contract/send";
import type { RailwayKeys } from "../credentials/railway-keys";
import type { Registry } from "../ipc/registry";
import { withBadKeyForgotten } from "../railway/key-reach";
import type { ReadPlaceLog } from "./read-place-log";
import type { ReadPlaces } from "./read-places";
import type { Sends } from "./sends";
import type { ReadVersions } from "./versions-picture";

type Needs = {
  sends: Sends;
  readPlaces: ReadPlaces;
  readPlaceLog: ReadPlaceLog;
  readVersions: ReadVersions;
  keys: Pick<RailwayKeys, "forgetRailwayKeyFor">;
};

export function registerPromote(registry: Registry, needs: Needs): void {
  const { sends, readPlaces, readPlaceLog, readVersions, keys } = needs;
  registry.register(promoteStartChannel, ({ projectId, target }) =>
    withBadKeyForgotten(
      () => keys.forgetRailwayKeyFor(projectId),
      () => sends.send({ projectId, target, by: "owner" }),
    ),
  );
  registry.register(placesReadChannel, ({ projectId }) => readPlaces(projectId));
  registry.register(placeLogChannel, readPlaceLog);
  registry.register(versionsReadChannel, ({ projectId }) => readVersions(projectId));
}
