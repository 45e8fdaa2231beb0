import { type QueryClient, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { useStore } from "zustand";
import { createStore } from "zustand/vanilla";
import {
  type RailwaySetupApplyResult,
  type RailwaySetupBeginResult,
  railwaySetupApplyChannel,
  railwaySetupBeginChannel,
  railwaySetupProgressEvent,
} from "../../../shared/contract/railway-setup";
import { t } from "../../../shared/texts/lookup";
import { call, subscribe } from "../../core";
import {
  connectionKeys,
  patternQuery,
  placesQuery,
  placeVersionsQuery,
  projectsQuery,
  railwayRecordedProjectQuery,
} from "../../queries";
import { withDeadline } from "../../with-deadline";
import type { HeardStep } from "./setup-stages";
import { setupTrouble } from "./setup-words";

type Flow = {
  heard: HeardStep[];
  running: "begin" | "apply" | null;
  /** What the first half has made ready for the second. */
  prepared: { workspaceId: string; railwayProjectId: string } | null;
  /** The owner has agreed to the plan. */
  isAgreed: boolean;
  trouble: string | null;
};
const NEW_FLOW: Flow = {
  heard: [],
  running: null,
  prepared: null,
  isAgreed: false,
  trouble: null,
};

/** The setups of this window by project. They go on while the owner looks at something else. */
const flows = createStore<{ [projectId: string]: Flow | undefined }>(() => ({}));

function change(projectId: string, news: Partial<Flow>): void {
  const flow = flows.getState()[projectId] ?? NEW_FLOW;
  flows.setState({ [projectId]: { ...flow, ...news } });
}

subscribe(railwaySetupProgressEvent, ({ projectId, ...step }) => {
  const flow = flows.getState()[projectId];
  if (flow) change(projectId, { heard: [...flow.heard, step] });
});

export type SetupFlow = ReturnType<typeof useSetupFlow>;

/** Where the making of a project's Dev and Live stands, and how it goes on. */
export function useSetupFlow(projectId: string) {
  const queryClient = useQueryClient();
  const flow = useStore(flows, (all) => all[projectId]) ?? null;
  // Whoever comes back later may have mended what was wrong.
  useEffect(
    () => () => {
      if (flows.getState()[projectId]?.trouble) drop(projectId);
    },
    [projectId],
  );
  return {
    flow,
    pressSetUp: () => pressSetUp(projectId, queryClient),
    apply: () => apply(projectId, queryClient),
    drop: () => drop(projectId),
  };
}

function drop(projectId: string): void {
  flows.setState({ [projectId]: undefined });
}

async function pressSetUp(projectId: string, queryClient: QueryClient): Promise<void> {
  if (flows.getState()[projectId]?.running) return;
  flows.setState({ [projectId]: { ...NEW_FLOW, running: "begin" } });
  const result = await answerOf(call(railwaySetupBeginChannel, { projectId }));
  // The project tells of what was begun.
  void queryClient.invalidateQueries(projectsQuery);
  if (result.state === "ready") {
    const { workspaceId, railwayProjectId } = result;
    change(projectId, { running: null, prepared: { workspaceId, railwayProjectId } });
    return;
  }
  if (result.state === "pattern-not-followed") {
    void queryClient.invalidateQueries(patternQuery(projectId));
  }
  stop(projectId, queryClient, troubleOf(result) ?? t("screens-main.oti.couldNotSetUp"));
}

async function apply(projectId: string, queryClient: QueryClient): Promise<void> {
  const { prepared, running, heard = [] } = flows.getState()[projectId] ?? {};
  if (!prepared || running) return;
  // What an earlier try told of this half is over.
  const firstOfHalf = heard.findIndex(({ step }) => step === "configApply(live)");
  change(projectId, {
    heard: firstOfHalf < 0 ? heard : heard.slice(0, firstOfHalf),
    running: "apply",
    isAgreed: true,
    trouble: null,
  });
  const result = await answerOf(call(railwaySetupApplyChannel, { projectId, ...prepared }));
  if (result.state !== "done") {
    stop(projectId, queryClient, troubleOf(result) ?? t("screens-main.oti.couldNotFinishSetUp"));
    return;
  }

  queryClient.setQueryData(railwayRecordedProjectQuery(projectId).queryKey, { state: "reachable" });
  // Shown before it is known what they hold, they would ask for a closer look.
  const places = Promise.allSettled([
    queryClient.fetchQuery({ ...placesQuery(projectId), staleTime: 0 }),
    queryClient.fetchQuery({ ...placeVersionsQuery(projectId), staleTime: 0 }),
  ]);
  await withDeadline(places).catch(() => {});
  // The places are shown as soon as the project tells of them.
  await queryClient.invalidateQueries(projectsQuery);
  drop(projectId);
}

/** The core may have forgotten a key that Railway refuses. */
function stop(projectId: string, queryClient: QueryClient, trouble: string): void {
  change(projectId, { running: null, trouble });
  for (const queryKey of connectionKeys) void queryClient.invalidateQueries({ queryKey });
}

type Thrown = { state: "thrown"; message: string };

function answerOf<Result>(answer: Promise<Result>): Promise<Result | Thrown> {
  return answer.catch(({ message }) => ({ state: "thrown", message }));
}

function troubleOf(
  result: RailwaySetupBeginResult | RailwaySetupApplyResult | Thrown,
): string | null {
  return result.state === "thrown" ? result.message : setupTrouble(result);
}
