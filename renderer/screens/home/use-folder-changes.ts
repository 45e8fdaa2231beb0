import { useQueryClient } from "@tanstack/react-query";
import { useLayoutEffect } from "react";
import { projectWatchChannel } from "../../../shared/contract/projects";
import { call } from "../../core";
import { folderKeys, placesQuery, placeVersionsQuery } from "../../queries";

/** Has the core watch the open project's folder, and tell of each change there. */
export function useFolderChanges(id: string, localPath: string, isGone: boolean): void {
  const queryClient = useQueryClient();

  // Comes before the questions about the folder: the core notes which project is being opened.
  useLayoutEffect(() => {
    // Nothing can be watched until the folder is back. That ends this effect, and all is read anew.
    if (isGone) {
      void queryClient.invalidateQueries(placeVersionsQuery(id));
      return () => {
        for (const queryKey of [...folderKeys({ id, localPath }), placesQuery(id).queryKey]) {
          void queryClient.invalidateQueries({ queryKey });
        }
      };
    }
    const watch = (projectId: string | null) =>
      call(projectWatchChannel, { projectId }).catch(() => {});
    void watch(id);
    return () => void watch(null);
  }, [queryClient, id, localPath, isGone]);
}
