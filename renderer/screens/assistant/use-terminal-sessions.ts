import { latestOf, useSessions, type WindowSession } from "./session-store";

/** The project's terminals without its app, and the one that the owner turned to last. */
export function useTerminalSessions(projectId: string) {
  const all = useSessions((state) => state.sessions);
  const recentIds = useSessions((state) => state.recentIds);
  const sessions = terminalsOf(all, projectId);
  const activeId = latestOf(
    sessions.map(({ id }) => id),
    recentIds,
  );
  return { sessions, active: sessions.find(({ id }) => id === activeId) ?? null };
}

export function terminalsOf(sessions: WindowSession[], projectId: string): WindowSession[] {
  return sessions.filter(
    (session) => session.projectId === projectId && session.appScript === null,
  );
}
