/*
 * Tells in a small pill whether the project's active session is at work. The session, the time of
 * its last output and a clock that ticks each second go to describeAssistant, which picks the
 * words and the tone.
 */
import { useEffect, useState } from "react";
import { Pill } from "../../widgets/pill";
import styles from "./assistant-pill.module.css";
import { describeAssistant } from "./describe-assistant";
import { useSessions } from "./session-store";
import { useTerminalSessions } from "./use-terminal-sessions";

const TICK_MS = 1000;

/** Whether an assistant is at work in the project. */
export function AssistantPill({ projectId }: { projectId: string }) {
  const { sessions, active } = useTerminalSessions(projectId);
  // No active session and a session without recorded output both end up as null, which
  // describeAssistant takes as no recent output.
  const lastOutputAt = useSessions((state) => (active && state.lastOutputAt[active.id]) ?? null);
  const now = useNow(active?.id);
  const { label, tone } = describeAssistant({
    session: active,
    othersRunning: sessions.filter(({ id, status }) => id !== active?.id && status === "running")
      .length,
    lastOutputAt,
    now,
  });
  return (
    <div className={styles.pill}>
      <Pill tone={tone} size="small">
        <span className={styles.words}>{label}</span>
      </Pill>
    </div>
  );
}

/** The time, as long as there is a session whose silence has to show. */
function useNow(sessionId: string | undefined): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    if (sessionId === undefined) return;
    // Silence changes nothing in the store, so without this tick the pill would go on saying
    // active after the output had stopped.
    const tick = setInterval(() => setNow(Date.now()), TICK_MS);
    return () => clearInterval(tick);
  }, [sessionId]);
  return now;
}
