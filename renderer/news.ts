import type { DataTag, QueryClient, QueryKey } from "@tanstack/react-query";
import { dataConsoleChangedEvent } from "../shared/contract/data-console";
import { historyChangedEvent } from "../shared/contract/history";
import { paneNavigatedEvent } from "../shared/contract/pane";
import { patternChangedEvent } from "../shared/contract/pattern";
import { versionsChangedEvent } from "../shared/contract/place-versions";
import { projectChangedEvent } from "../shared/contract/projects";
import { shareProgressEvent } from "../shared/contract/share";
import { teamChangedEvent } from "../shared/contract/team";
import { updateChangedEvent } from "../shared/contract/updates";
import { windowChromeEvent } from "../shared/contract/window-chrome";
import { subscribe } from "./core";
import {
  dataConsoleQuery,
  folderKeys,
  historyKeys,
  paneStateQuery,
  patternQuery,
  placesQuery,
  placeVersionsQuery,
  projectsQuery,
  scriptsQuery,
  shareStateQuery,
  teamKeys,
  updateStatusQuery,
  windowChromeQuery,
} from "./queries";

type Question<Said> = { queryKey: DataTag<QueryKey, Said, Error> };

/** What the core tells by itself is the answer to a question, or makes earlier answers out of date. */
export function followNews(client: QueryClient): () => void {
  function answer<Said>({ queryKey }: Question<Said>, told: NoInfer<Said>): void {
    // What is still being asked is older.
    void client.cancelQueries({ queryKey, exact: true });
    client.setQueryData(queryKey, told);
  }
  function outdate(...keys: readonly QueryKey[]): void {
    for (const queryKey of keys) void client.invalidateQueries({ queryKey });
  }

  const endings = [
    subscribe(updateChangedEvent, (status) => answer(updateStatusQuery, status)),
    subscribe(windowChromeEvent, (chrome) => answer(windowChromeQuery, chrome)),
    subscribe(paneNavigatedEvent, (state) => answer(paneStateQuery, state)),
    subscribe(dataConsoleChangedEvent, (state) => answer(dataConsoleQuery, state)),
    subscribe(shareProgressEvent, ({ projectId, state }) =>
      answer(shareStateQuery(projectId), state),
    ),

    subscribe(patternChangedEvent, ({ projectId }) =>
      // Whether an app is in Python, and what it needs to start, is read from the report.
      outdate(patternQuery(projectId).queryKey, scriptsQuery(projectId).queryKey),
    ),
    subscribe(versionsChangedEvent, ({ projectId }) =>
      outdate(placesQuery(projectId).queryKey, placeVersionsQuery(projectId).queryKey),
    ),
    subscribe(teamChangedEvent, ({ projectId }) => outdate(...teamKeys(projectId))),
    subscribe(historyChangedEvent, ({ projectId }) => {
      outdate(...teamKeys(projectId), placeVersionsQuery(projectId).queryKey);
      // Also what was read ahead: Versions would open with work as not saved that has been.
      for (const queryKey of historyKeys(projectId)) {
        void client.invalidateQueries({ queryKey, refetchType: "all" });
      }
    }),
    subscribe(projectChangedEvent, ({ projectId }) => {
      const projects = client.getQueryData(projectsQuery.queryKey);
      const project = projects?.find(({ id }) => id === projectId);
      if (project) outdate(...folderKeys(project));
    }),
  ];
  return () => {
    for (const end of endings) end();
  };
}
