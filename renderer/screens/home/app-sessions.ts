import type { WindowSession } from "../assistant/session-store";
import { neverStarted } from "./run-summary";

/** The session that counts as the project's app: one that Korvel started, or one that answers somewhere. */
export function latestAppSession(
  sessions: WindowSession[],
  projectId: string,
): WindowSession | null {
  const own = sessions.filter((session) => session.projectId === projectId);
  const ours = own.filter(({ appScript }) => appScript !== null);
  const oursRunning = newest(ours.filter(isRunning));
  if (oursRunning) return oursRunning;

  const oursNewest = newest(ours);
  const theirs = newest(
    own.filter(({ appScript, port }) => appScript === null && port !== null).filter(isRunning),
  );
  if (!oursNewest || !theirs) return oursNewest ?? theirs ?? null;
  const oursLastSeen = oursNewest.endedAt ?? oursNewest.startedAt;
  return oursLastSeen >= theirs.startedAt ? oursNewest : theirs;
}

/** Whether any of them got further than the moment of its start. */
export function hasAppRun(sessions: WindowSession[], projectId: string): boolean {
  return sessions.some(
    (session) =>
      session.projectId === projectId &&
      (session.appScript !== null || session.port !== null) &&
      !neverStarted(session),
  );
}

function isRunning({ status }: WindowSession): boolean {
  return status === "running";
}

function newest(sessions: WindowSession[]): WindowSession | undefined {
  return sessions.toSorted((a, b) => a.startedAt - b.startedAt).at(-1);
}
