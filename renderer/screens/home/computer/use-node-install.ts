/*
 * Starts a Node.js install and feeds its progress events into the query cache, from which the
 * readiness of a project can be read. Progress goes to the project that asked, while a Node.js
 * that is there at the end is told to all cached projects. Pending and failure are likewise
 * returned only for the asking project.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent } from "react";
import {
  type NodeSetupState,
  nodeSetupInstallChannel,
  nodeSetupProgressEvent,
} from "../../../../shared/contract/node-setup";
import { call, subscribe } from "../../../core";
import { environmentKey, nodeSetupKey, nodeSetupQuery } from "../../../queries";
import { useOneAtATime } from "../../../use-one-at-a-time";
import { whatWentWrong } from "../what-went-wrong";
import { hasNode, isUnderWay } from "./node-states";

/** Sets up Korvel's own Node.js. How it goes is watched in the project that asked for it. */
export function useNodeInstall(projectId: string) {
  const queryClient = useQueryClient();
  const { start, asked, isPending, answer, failure } = useOneAtATime(
    ["node-install"],
    (id: string) => call(nodeSetupInstallChannel, { projectId: id }),
  );

  const [askedIn] = asked ?? [];

  // An event under way overwrites one cache entry and stops there, so that steps of progress cause
  // no refetching. Any other state counts as the end.
  const hear = useEffectEvent((told: NodeSetupState) => {
    if (isUnderWay(told)) {
      if (askedIn) queryClient.setQueryData(nodeSetupQuery(askedIn).queryKey, told);
      return;
    }
    if (hasNode(told)) {
      // An entry that already has Node.js keeps what it knows; the rest take the told state at
      // once, before the refetch below answers.
      queryClient.setQueriesData<NodeSetupState>({ queryKey: nodeSetupKey }, (known) =>
        known && hasNode(known) ? known : told,
      );
    }
    void queryClient.invalidateQueries({ queryKey: nodeSetupKey });
    void queryClient.invalidateQueries({ queryKey: environmentKey });
  });
  // The effect event sees the newest askedIn, so one subscription can last as long as the
  // component.
  useEffect(() => subscribe(nodeSetupProgressEvent, hear), []);

  const isOurs = askedIn === projectId;
  return {
    setUpComputer: () => start(projectId),
    isInstalling: isOurs && isPending,
    installFailure: isOurs ? failureOf(answer, failure) : null,
  };
}

/** Another install that was under way already is no failure. */
function failureOf(answer?: NodeSetupState, failure?: string): NodeSetupState | null {
  if (failure !== undefined) return { state: "unknown", detail: whatWentWrong(failure) };
  return answer && !hasNode(answer) && answer.state !== "already-running" ? answer : null;
}
