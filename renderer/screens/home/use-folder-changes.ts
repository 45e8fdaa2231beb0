import { useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { patternChangedEvent } from "../../../shared/contract/pattern";
import { projectChangedEvent, projectWatchChannel } from "../../../shared/contract/projects";
import { call, subscribe } from "../../core";
import {
  environmentQuery,
  localDatabaseQuery,
  patternQuery,
  scriptsQuery,
} from "../../projects/project-queries";

/** Has the core watch the open project's folder, and reads again what a change there can alter. */
export function useFolderChanges(projectId: string, folder: string): void {
  const queryClient = useQueryClient();

  useEffect(() => {
    const watch = (watched: string | null) =>
      call(projectWatchChannel, { projectId: watched }).catch(() => {});
    void watch(projectId);
    return () => void watch(null);
  }, [projectId]);

  useEffect(() => {
    const readAgain = (...keys: (readonly unknown[])[]) => {
      for (const queryKey of keys) void queryClient.invalidateQueries({ queryKey });
    };
    const endings = [
      subscribe(projectChangedEvent, (changed) => {
        if (changed.projectId !== projectId) return;
        readAgain(
          scriptsQuery(projectId).queryKey,
          localDatabaseQuery(projectId).queryKey,
          environmentQuery(folder).queryKey,
          ["git-status", folder],
          ["git-log", folder],
        );
      }),
      subscribe(patternChangedEvent, (changed) => {
        if (changed.projectId === projectId) readAgain(patternQuery(projectId).queryKey);
      }),
    ];
    return () => {
      for (const end of endings) end();
    };
  }, [queryClient, projectId, folder]);
}
