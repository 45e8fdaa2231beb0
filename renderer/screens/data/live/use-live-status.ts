import { queryOptions, useQuery } from "@tanstack/react-query";
import { liveStatusChannel } from "../../../../shared/contract/live";
import { call } from "../../../core";
import { liveStatusKey } from "../../../queries";

const REREAD_MS = 30_000;

export const liveStatusQuery = (projectId: string) =>
  queryOptions({
    queryKey: [...liveStatusKey, projectId],
    queryFn: () => call(liveStatusChannel, { projectId }),
    refetchInterval: REREAD_MS,
  });

/** Whether Live's data can be read from this computer. Only asked while the owner wants to see it. */
export function useLiveStatus(projectId: string, isWanted: boolean) {
  return useQuery({ ...liveStatusQuery(projectId), enabled: isWanted });
}
