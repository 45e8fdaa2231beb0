import { useEffect } from "react";
import { ptyExitEvent, ptySignalsEvent } from "../../../shared/contract/terminals";
import { subscribe } from "../../core";
import { sessionStore } from "./session-store";

/** Keeps the window's records of all sessions true, those of the other projects' apps included. */
export function useSessionEvents(): void {
  useEffect(() => {
    const { applySignals, markExited } = sessionStore.getState();
    // A session may only now get its record, from an answer that came just before.
    const soon = (change: () => void) => void setTimeout(change);
    const stopSignals = subscribe(ptySignalsEvent, ({ sessionId, ...signals }) =>
      soon(() => applySignals(sessionId, signals)),
    );
    const stopExits = subscribe(ptyExitEvent, ({ sessionId, exitCode }) =>
      soon(() => markExited(sessionId, exitCode)),
    );
    return () => {
      stopSignals();
      stopExits();
    };
  }, []);
}
