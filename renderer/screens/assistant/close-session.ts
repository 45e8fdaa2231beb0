import { sessionsKillChannel } from "../../../shared/contract/terminals";
import { call } from "../../core";
import { layoutStore } from "./layout-store";
import { sessionStore } from "./session-store";

/** Ends it with everything that runs in it. */
export function closeSession(sessionId: string): void {
  call(sessionsKillChannel, { sessionId }).catch((error) =>
    console.error("[korvel] could not kill session", sessionId, error),
  );
  forgetSession(sessionId);
}

/** Ends every terminal of a project, one after another, and forgets it. */
export async function discardProjectSessions(projectId: string): Promise<void> {
  const { sessions } = sessionStore.getState();
  for (const { id } of sessions.filter((session) => session.projectId === projectId)) {
    try {
      await call(sessionsKillChannel, { sessionId: id });
    } catch (error) {
      // The core may have dropped the session already.
      console.error("[korvel] could not kill session while removing project", id, error);
    }
    forgetSession(id);
  }
}

export function forgetSession(sessionId: string): void {
  sessionStore.getState().removeSession(sessionId);
  layoutStore.getState().closePane(sessionId);
}
