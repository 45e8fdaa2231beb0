import { z } from "zod";
import {
  ptyExitEvent,
  ptySignalsEvent,
  sessionsAttachChannel,
} from "../../../shared/contract/terminals";
import { call, subscribe } from "../../core";
import { readStoredAs, writeStored } from "../../stored";
import { forgetSession } from "./close-session";
import { layoutSchema, layoutStore } from "./layout-store";
import { sessionRecordsSchema, sessionStore } from "./session-store";

const STORAGE_KEY = "korvel.sessions";

const keptSchema = z.object({ records: sessionRecordsSchema, layout: layoutSchema });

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
  const kept = readStoredAs(STORAGE_KEY, keptSchema);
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

function keep(): void {
  const { sessions, activeId, recentIds } = sessionStore.getState();
  const { columns, focusedColumn } = layoutStore.getState();
  const kept: z.infer<typeof keptSchema> = {
    records: { sessions, activeId, recentIds },
    layout: { columns, focusedColumn },
  };
  writeStored(STORAGE_KEY, JSON.stringify(kept));
}
