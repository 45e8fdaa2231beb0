import { useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";
import type { KorvelProject } from "../../../../shared/contract/projects";
import {
  type SyncResult,
  teamAbortMergeChannel,
  teamMergePrChannel,
  teamMergeSidesChannel,
  teamSyncChannel,
} from "../../../../shared/contract/team";
import { call } from "../../../core";
import { openExternal } from "../../../open-external";
import { teamStateQuery, vaultStatusQuery } from "../../../queries";
import { useOneAtATime } from "../../../use-one-at-a-time";
import { useAskAssistant } from "../../assistant/ask-assistant";
import { failureToFix, openFailure } from "./failure-to-fix";
import { nextStep, type TeamPress } from "./next-step";
import { syncWords } from "./sync-words";
import { changeRequest, conflictRequest } from "./team-requests";

type Dialog = Extract<
  TeamPress,
  "new-branch" | "move-to-branch" | "create-pr" | "put-on-github" | "connect-github"
>;

/** Where the project stands with its team, and all that the owner can do about it. */
export function useTeam(
  project: KorvelProject,
  isOnNoBranch: boolean,
  readAgain: () => Promise<void>,
) {
  const { id: projectId } = project;
  const { data: state, error, isFetching } = useQuery(teamStateQuery(projectId));
  const { data: accounts = [] } = useQuery(vaultStatusQuery(projectId));
  const { ask, running: isAssistantRunning } = useAskAssistant(project);
  const [dialog, show] = useState<Dialog | null>(null);
  const [note, setNote] = useState<string | null>(null);
  const [lastSync, setLastSync] = useState<{ branch: string; result: SyncResult } | null>(null);
  /** When the failure was that a later Sync has left behind. */
  const [failedBefore, setFailedBefore] = useState<string>();
  /** The assistant was asked to settle the conflict. */
  const [isFixing, setFixing] = useState(false);

  const conflict = state?.conflict ?? null;
  const branch = state?.branch ?? "";
  const result = lastSync?.branch === branch ? lastSync.result : null;
  if (isFixing && state && !conflict) setFixing(false);

  /** Gives what to tell the owner. */
  async function carryOut(press: TeamPress): Promise<string | null> {
    switch (press) {
      case "sync":
      case "bring-main-in": {
        const withMain = press === "bring-main-in";
        const synced = await call(teamSyncChannel, { projectId, withMain });
        setLastSync({ branch, result: synced });
        if (synced.kind === "failed") throw new Error(synced.why);
        setFailedBefore(state?.failure?.at);
        return syncWords(synced);
      }
      case "merge": {
        const { merged, message } = await call(teamMergePrChannel, { projectId });
        if (!merged) throw new Error(message);
        return message;
      }
      case "abort-merge":
        await call(teamAbortMergeChannel, { projectId });
        setFixing(false);
        return null;
      case "ask-assistant-conflict": {
        if (!conflict) return null;
        const { incoming, yours } = await call(teamMergeSidesChannel, { projectId });
        const theirs = incoming.map(({ title }) => title);
        const mine = yours.map(({ title }) => title);
        const said = await ask(conflictRequest(conflict, { theirs, mine }));
        setFixing(true);
        return said;
      }
      case "ask-assistant-change":
        if (state?.pr.kind !== "changes") return null;
        return ask(changeRequest(branch, state.pr.by, state.pr.said));
      default:
        return null;
    }
  }

  const action = useOneAtATime(
    async (press: TeamPress) => {
      setNote(null);
      try {
        setNote(await carryOut(press));
      } finally {
        // What the box says then fits what the owner sees.
        await readAgain();
      }
    },
    { key: ["team", projectId] },
  );
  const running = action.isPending ? (action.asked?.[0] ?? null) : null;

  function press(what: TeamPress): void {
    switch (what) {
      case "new-branch":
      case "move-to-branch":
      case "create-pr":
      case "put-on-github":
      case "connect-github":
        show(what);
        break;
      case "open-github":
        if (state && state.pr.kind !== "none") openExternal(state.pr.url);
        break;
      default:
        action.start(what);
    }
  }

  const isRefused = result?.kind === "protected";
  const hasGithub = accounts.some(({ provider, connected }) => provider === "github" && connected);
  // What was known before GitHub was connected is no news of it.
  const isOutdated = hasGithub && state?.connected === false && isFetching;
  const step = isOutdated
    ? null
    : state && nextStep(state, { isFixing, isRefused, isAssistantRunning, isOnNoBranch });

  /** Of another step it is no news how the last press ended. */
  const forget = useEffectEvent(() => {
    if (running) return;
    setNote(null);
    action.forget();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is about the change.
  useEffect(() => () => forget(), [step?.say]);

  const shown = action.failure ?? null;
  const failure = state ? openFailure(state, failedBefore) : null;
  return {
    state,
    error,
    step,
    press,
    running,
    problem: shown ?? failure?.why,
    toFix: failureToFix({ shown, lastSync: result, failure }),
    note,
    dialog,
    closeDialog: () => show(null),
    async showOutcome() {
      await readAgain();
      setLastSync(null);
    },
  };
}

export type Team = ReturnType<typeof useTeam>;
