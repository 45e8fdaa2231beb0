import { sessionsKillChannel } from "../../../shared/contract/terminals";
import { call } from "../../core";
import { layoutStore } from "./layout-store";
import { sessionStore } from "./session-store";

/** Ends it with everything that runs in it. */
export function closeSession(sessionId: string): void {
  call(sessionsKillChannel, { sessionId }).catch((error) =>
    console.error("[korvel] could not kill session", sessionId, error),
  );
  sessionStore.getState().removeSession(sessionId);
  layoutStore.getState().closePane(sessionId);
}
