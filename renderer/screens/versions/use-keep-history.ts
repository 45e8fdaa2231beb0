import { useQueryClient } from "@tanstack/react-query";
import { historyStartChannel } from "../../../shared/contract/history";
import type { KorvelProject } from "../../../shared/contract/projects";
import { call } from "../../core";
import { useOncePerProject } from "../../projects/use-once-per-project";
import { checkpointKeys, gitKeys, historyKeys } from "../../queries";
import { describeKeepingHistory, isTrouble } from "./describe-keeping-history";

/** Starts keeping a history of each project that is opened and has none. */
export function useKeepHistory({ id, localPath }: KorvelProject) {
  const queryClient = useQueryClient();

  const outcome = useOncePerProject(id, async () => {
    // The Versions screen tells by itself that there is no history.
    const answer = await call(historyStartChannel, { projectId: id }).catch(() => null);
    if (answer?.state === "started") {
      const keys = [...gitKeys(localPath), ...checkpointKeys(id), ...historyKeys(id)];
      for (const queryKey of keys) {
        void queryClient.invalidateQueries({ queryKey });
      }
    }
    return answer;
  });

  return {
    historyNote: outcome && describeKeepingHistory(outcome),
    historyTrouble: outcome !== null && isTrouble(outcome),
  };
}
