import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { historyStartChannel } from "../../../shared/contract/history";
import type { KorvelProject } from "../../../shared/contract/projects";
import { call } from "../../core";
import { useOncePerProject } from "../../projects/use-once-per-project";
import { gitStatusQuery, historyKeys } from "../../queries";
import { describeKeepingHistory, isTrouble } from "./describe-keeping-history";

/** Starts keeping a history of each project that is opened and has none. */
export function useKeepHistory({ id, localPath }: KorvelProject, isFolderGone: boolean) {
  const queryClient = useQueryClient();
  const [answered, setAnswered] = useState<ReadonlySet<string>>(new Set());

  const outcome = useOncePerProject(id, isFolderGone, async () => {
    // The Versions screen tells by itself that there is no history.
    const answer = await call(historyStartChannel, { projectId: id }).catch(() => null);
    if (answer?.state === "started") {
      const keys = [gitStatusQuery(localPath).queryKey, ...historyKeys(id)];
      await Promise.all(keys.map((queryKey) => queryClient.invalidateQueries({ queryKey })));
    }
    setAnswered((before) => new Set(before).add(id));
    return answer;
  });

  return {
    historyNote: outcome && describeKeepingHistory(outcome),
    /** Until then it is no failure that there is none. */
    isHistoryStarting: !answered.has(id),
    historyTrouble: outcome !== null && isTrouble(outcome),
  };
}
