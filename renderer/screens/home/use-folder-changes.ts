import { type QueryKey, useQueryClient } from "@tanstack/react-query";
import { useLayoutEffect } from "react";
import { patternChangedEvent } from "../../../shared/contract/pattern";
import { projectChangedEvent, projectWatchChannel } from "../../../shared/contract/projects";
import { call, subscribe } from "../../core";
import {
  appNotesQuery,
  docsKeys,
  environmentQuery,
  gitStatusQuery,
  historyKeys,
  localDatabaseQuery,
  patternQuery,
  placeVersionsQuery,
  scriptsQuery,
} from "../../queries";

/** Has the core watch the open project's folder, and reads again what a change there can alter. */
export function useFolderChanges(projectId: string, folder: string, isGone: boolean): void {
  const queryClient = useQueryClient();

  // Comes before the questions about the folder: the core notes which project is being opened.
  useLayoutEffect(() => {
    const readAgain = (...keys: QueryKey[]) => {
      for (const queryKey of keys) void queryClient.invalidateQueries({ queryKey });
    };
    const readFolderAgain = () =>
      readAgain(
        scriptsQuery(projectId).queryKey,
        localDatabaseQuery(projectId).queryKey,
        environmentQuery(folder).queryKey,
        appNotesQuery(projectId).queryKey,
        ...docsKeys(folder),
        gitStatusQuery(folder).queryKey,
        ...historyKeys(projectId),
        placeVersionsQuery(projectId).queryKey,
      );
    // Nothing can be watched until the folder is back. That ends this effect, and all is read anew.
    if (isGone) return readFolderAgain;

    const watch = (watched: string | null) =>
      call(projectWatchChannel, { projectId: watched }).catch(() => {});
    const endings = [
      subscribe(projectChangedEvent, (changed) => {
        if (changed.projectId === projectId) readFolderAgain();
      }),
      subscribe(patternChangedEvent, (changed) => {
        if (changed.projectId === projectId) readAgain(patternQuery(projectId).queryKey);
      }),
    ];
    void watch(projectId);
    return () => {
      for (const end of endings) end();
      void watch(null);
    };
  }, [queryClient, projectId, folder, isGone]);
}
