/*
 * Joins the updater to the rest of the app. Reading the feed, fetching a version and settling the
 * running one go in as functions; the windows reach the result over three channels and hear of
 * changes as events. Fetched versions and the marks of those that work share one folder under the
 * user data.
 */
import { join } from "node:path";
import { done } from "../../../shared/contract/answers";
import {
  updateChangedEvent,
  updateCheckChannel,
  updateInstallChannel,
  updateStatusChannel,
} from "../../../shared/contract/updates";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import type { BuildSettings } from "../build-settings";
import { pushToAll } from "../ipc/push";
import { fetchUpdate } from "./fetch-update";
import { COMPUTER, settleVersion, versionsFolder } from "./installed-versions";
import { readFeed } from "./update-feed";
import { createUpdates } from "./updates";

type Needs = { shell: Shell; feed: BuildSettings["updates"] };

export function createUpdatesArea({ shell, feed }: Needs): Area {
  const { app, windows } = shell;
  const folder = versionsFolder(app.folders.userData);
  const updates = createUpdates({
    current: app.version,
    isPackaged: app.isPackaged,
    // With COMPUTER as linux-x64, readFeed asks for linux-x64.json, resolved against the feed's
    // address.
    findNewest: () => readFeed({ ...feed, computer: COMPUTER }),
    fetchUpdate: (update, hear) =>
      fetchUpdate({
        update,
        folder,
        unpackProgram: join(app.folders.resources, "core", "unpack-program.js"),
        hear,
      }),
    settle: () => settleVersion(folder, app.version),
    restart: app.restart,
    notify: (status) => pushToAll(windows, updateChangedEvent, status),
  });

  return {
    channels(registry) {
      registry.register(updateStatusChannel, async () => updates.updateStatus());
      registry.register(updateCheckChannel, async () => {
        await updates.check();
        return updates.updateStatus();
      });
      // Done says only that the request arrived: before a version is ready, install restarts
      // nothing.
      registry.register(updateInstallChannel, async () => {
        updates.install();
        return done;
      });
    },
    windowOpened(window) {
      // Handed on without its object, as quit is below, so neither may rely on `this`.
      window.onReadyToShow(updates.start);
    },
    quit: updates.quit,
  };
}
