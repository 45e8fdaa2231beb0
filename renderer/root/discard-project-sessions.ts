import { sessionsKillChannel } from "../../shared/contract/terminals";
import { call } from "../core";
import { layoutStore } from "../screens/assistant/layout-store";
import { sessionStore } from "../screens/assistant/session-store";

/** Ends every terminal of a project, one after another, and forgets it. */
export async function discardProjectSessions(projectId: string): Promise<void> {
  const { sessions, removeSession } = sessionStore.getState();
  for (const { id } of sessions.filter((session) => session.projectId === projectId)) {
    try {
      await call(sessionsKillChannel, { sessionId: id });
    } catch (error) {
      // The core may have dropped the session already.
      console.error("[korvel] could not kill session while removing project", id, error);
    }
    removeSession(id);
    layoutStore.getState().closePane(id);
  }
}
