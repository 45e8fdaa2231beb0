/*
 * Asks the core once for each opened project to start a history, and turns the answer into a note
 * and a trouble flag. Where a history was started, cached answers from before it are read again.
 */
import { useQueryClient } from "@tanstack/react-query";
import { type HistoryStart, historyStartChannel } from "../../shared/contract/history";
import type { KorvelProject } from "../../shared/contract/projects";
import { call } from "../core";
import { describeKeepingHistory, isTrouble } from "./describe-keeping-history";
import { useOncePerProject } from "./use-once-per-project";

type OpenProject = Pick<KorvelProject, "id" | "localPath">;

/** Starts keeping a history of each project that is opened and has none. */
export function useKeepHistory(project: OpenProject | null) {
  const queryClient = useQueryClient();

  // The git answers are cached by folder and the checkpoints by project id, so both fields are
  // needed.
  function readHistoryAgain({ id, localPath }: OpenProject) {
    for (const queryKey of [
      ["git-status", localPath],
      ["git-log", localPath],
      ["checkpoints-list", id],
      ["checkpoints-status", id],
    ]) {
      void queryClient.invalidateQueries({ queryKey });
    }
  }

  const { answer: outcome } = useOncePerProject<OpenProject, HistoryStart | null>({
    project,
    // The Versions screen tells by itself that there is no history.
    ask: ({ id }) => call(historyStartChannel, { projectId: id }).catch(() => null),
    // With another state, or null after a failed call, the cached answers stay as they are.
    onAnswer: (opened, answer) => {
      if (answer?.state === "started") readHistoryAgain(opened);
    },
  });

  return {
    historyNote: outcome ? describeKeepingHistory(outcome) : null,
    historyTrouble: outcome ? isTrouble(outcome) : false,
  };
}
