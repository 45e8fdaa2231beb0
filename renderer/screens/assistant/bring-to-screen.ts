import { sessionStore } from "./session-store";

/** Not while the owner types in another terminal: what they are writing would go on in this one. */
export function bringToScreen(sessionId: string): void {
  const isTyping = document.activeElement?.closest("[data-session]") != null;
  if (!isTyping) sessionStore.getState().setActive(sessionId);
}
