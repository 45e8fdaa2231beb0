import {
  ptyExitEvent,
  ptySignalsEvent,
  sessionsAttachChannel,
} from "../../../shared/contract/terminals";
import { call, subscribe } from "../../core";
import { forgetSession } from "./close-session";
import { type Layout, layoutStore } from "./layout-store";
import { type SessionRecords, sessionStore } from "./session-store";

const STORAGE_KEY = "korvel.sessions";

type Kept = { records: SessionRecords; layout: Layout };

/**
 * Keeps the window's records of all sessions true, those of the other projects' apps included. The
 * sessions live on when the page is reloaded or crashes, and the next page finds them again.
 */
export async function followSessions(): Promise<void> {
  const { applySignals, markExited } = sessionStore.getState();
  // A session may only now get its record, from an answer that came just before.
  const soon = (change: () => void) => void setTimeout(change);
  subscribe(ptySignalsEvent, ({ sessionId, ...signals }) =>
    soon(() => applySignals(sessionId, signals)),
  );
  subscribe(ptyExitEvent, ({ sessionId, exitCode }) => soon(() => markExited(sessionId, exitCode)));

  await findAgain();
  sessionStore.subscribe(keep);
  layoutStore.subscribe(keep);
}

/** Those of an earlier run of Korvel are not known to the core. Of the others it tells what was missed. */
async function findAgain(): Promise<void> {
  const kept = readKept();
  if (!kept) return;
  sessionStore.setState(kept.records);
  layoutStore.setState(kept.layout);
  const sessionIds = kept.records.sessions.map(({ id }) => id);
  await Promise.all(
    sessionIds.map((sessionId) =>
      call(sessionsAttachChannel, { sessionId }).catch(() => forgetSession(sessionId)),
    ),
  );
}

function readKept(): Kept | null {
  try {
    return JSON.parse(localStorage.getItem(STORAGE_KEY) ?? "null");
  } catch {
    return null;
  }
}

function keep(): void {
  const { sessions, activeId, recentIds } = sessionStore.getState();
  const { columns, focusedColumn } = layoutStore.getState();
  const kept: Kept = {
    records: { sessions, activeId, recentIds },
    layout: { columns, focusedColumn },
  };
  try {
    localStorage.setItem(STORAGE_KEY, JSON.stringify(kept));
  } catch {
    // The records hold for as long as the page lives.
  }
}
