/*
 * Starts the project's app in a terminal session, stops it, or moves it to another port, each by a
 * call to the core. What came of it is kept for display: the refused port, the last move and the
 * session started last. A call that fails is not caught here, so the caller has to handle the
 * rejection.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import type { KorvelProject } from "../../../shared/contract/projects";
import {
  type ProjectScriptsResult,
  projectMovePortChannel,
  runStartChannel,
} from "../../../shared/contract/run";
import { sessionsKillChannel } from "../../../shared/contract/terminals";
import { call } from "../../core";
import { useProjectState } from "../../projects/use-project-state";
import { localDatabaseQuery, projectsQuery } from "../../queries";
import { closeSession } from "../assistant/close-session";
import { SESSION_COLS, SESSION_ROWS } from "../assistant/open-session";
import { sessionStore } from "../assistant/session-store";
import { nextAppTitle } from "../assistant/session-titles";
import { pastRuns } from "./app-sessions";
import { areDependenciesMissing } from "./run-summary";

/** Starts and stops the project's app, and finds it another port. */
export function useAppControl({ id: projectId, localPath }: KorvelProject) {
  const queryClient = useQueryClient();
  const [refusedPort, setRefusedPort] = useProjectState<number | null>(projectId, () => null);
  const [move, setMove] = useProjectState<{ port: number | null } | null>(projectId, () => null);
  const [startedWith, setStartedWith] = useState<{ sessionId: string; node: string | null }>();

  async function start(scripts: ProjectScriptsResult | undefined): Promise<void> {
    // Without a list of scripts nothing is asked of the core, and earlier answers stay as they
    // are.
    if (scripts?.state !== "scripts") return;
    setRefusedPort(null);
    setMove(null);
    const answer = await call(runStartChannel, {
      projectId,
      script: scripts.recommended,
      cols: SESSION_COLS,
      rows: SESSION_ROWS,
    });
    // A refusal adds no session and returns before the cleanup below, so the output of earlier
    // runs stays.
    if (!answer.started) {
      setRefusedPort(answer.port);
      return;
    }

    const { session, script, node = null } = answer;
    // Read before addSession, so that title and cleanup work from the list without the new run.
    // With a list read afterwards, pastRuns could take in the run just started.
    const { sessions, addSession } = sessionStore.getState();
    addSession({
      id: session.id,
      projectId,
      cwd: localPath,
      title: nextAppTitle(sessions, projectId),
      startedAt: session.createdAt,
      appScript: script,
      lackedPackages: areDependenciesMissing(scripts),
    });
    for (const { id } of pastRuns(sessions, projectId)) closeSession(id);
    setStartedWith({ sessionId: session.id, node });
    void queryClient.invalidateQueries(localDatabaseQuery(projectId));
  }

  async function stop(sessionId: string): Promise<void> {
    // First, so that its end does not read as a crash.
    sessionStore.getState().markStopRequested(sessionId);
    await call(sessionsKillChannel, { sessionId });
  }

  async function movePort(): Promise<void> {
    const answer = await call(projectMovePortChannel, { projectId });
    setMove(answer);
    // A move to 3104 settles the refusal. With a null port nothing was found, so the refusal
    // stays, and its line with it.
    if (answer.port !== null) setRefusedPort(null);
    // Not waited for, so the press is done before the projects are read again.
    void queryClient.invalidateQueries(projectsQuery);
  }

  return { start, stop, movePort, refusedPort, move, startedWith };
}
