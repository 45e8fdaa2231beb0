/*
 * Connects four channels of the registry to the functions that send a project and read its places,
 * logs and versions. The handlers keep no state: two pass on the bare project id, and the log
 * reader gets the request as it comes. Sending alone runs inside a wrapper, which is also handed a
 * way to forget the project's Railway key.
 */
import { versionsReadChannel } from "../../../shared/contract/place-versions";
import { placeLogChannel, placesReadChannel } from "../../../shared/contract/places";
import { promoteStartChannel } from "../../../shared/contract/send";
import type { RailwayKeys } from "../credentials/railway-keys";
import type { Registry } from "../ipc/registry";
import { withBadKeyForgotten } from "../railway/key-reach";
import type { ReadAllPlaces } from "./read-all-places";
import type { ReadPlaceLog } from "./read-place-log";
import type { Sends } from "./sends";
import type { VersionsFor } from "./versions-picture";

type Needs = {
  sends: Sends;
  readAllPlaces: ReadAllPlaces;
  readPlaceLog: ReadPlaceLog;
  versionsFor: VersionsFor;
  keys: Pick<RailwayKeys, "forgetRailwayKeyFor">;
};

export function registerPromote(registry: Registry, needs: Needs): void {
  const { sends, readAllPlaces, readPlaceLog, versionsFor, keys } = needs;
  // `by` is fixed here, so a request over this channel can't name another sender.
  registry.register(promoteStartChannel, ({ projectId, target }) =>
    withBadKeyForgotten(
      () => keys.forgetRailwayKeyFor(projectId),
      () => sends.promoteProject({ projectId, target, by: "owner" }),
    ),
  );
  registry.register(placesReadChannel, ({ projectId }) => readAllPlaces(projectId));
  registry.register(placeLogChannel, readPlaceLog);
  registry.register(versionsReadChannel, ({ projectId }) => versionsFor(projectId));
}
