import type { WindowSession } from "../assistant/session-store";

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
  // An assistant may have been there before, and started the app only to mend it.
  const oursLastSeen = oursNewest.endedAt ?? oursNewest.startedAt;
  return oursLastSeen >= theirs.portChangedAt ? oursNewest : theirs;
}

export function hasAppRun(sessions: WindowSession[], projectId: string): boolean {
  return sessions.some((session) => session.projectId === projectId && session.hasServed);
}

/** Runs of the project's app that tell nothing any more once it has started anew. */
export function pastRuns(sessions: WindowSession[], projectId: string): WindowSession[] {
  const ended = sessions.filter(
    (session) =>
      session.projectId === projectId && session.appScript !== null && !isRunning(session),
  );
  // By the latest that has served it stays known that the app has run.
  const served = newest(ended.filter(({ hasServed }) => hasServed));
  return ended.filter((session) => session !== served);
}

function isRunning({ status }: WindowSession): boolean {
  return status === "running";
}

function newest(sessions: WindowSession[]): WindowSession | undefined {
  return sessions.toSorted((a, b) => a.startedAt - b.startedAt).at(-1);
}
