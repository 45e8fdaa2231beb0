import { useEffect, useEffectEvent, useRef } from "react";
import { terminalOf } from "./session-terminal";
import styles from "./terminal-view.module.css";

type Props = {
  sessionId: string;
  /** Whether it is the one that its column shows. The others go on in the background. */
  visible: boolean;
  /** Where it stands, counted from 1. */
  column: number;
  /** How the session ended, in a sentence. */
  endedNote: string | null;
};

export function TerminalView({ sessionId, visible, column, endedNote }: Props) {
  const place = useRef<HTMLDivElement>(null);

  useEffect(() => {
    if (place.current) return terminalOf(sessionId).showIn(place.current);
  }, [sessionId]);

  // Once, and not again in each language that the owner chooses afterwards.
  const hasEnded = endedNote !== null;
  const noteEnd = useEffectEvent(() => {
    if (endedNote !== null) terminalOf(sessionId).noteEnd(endedNote);
  });
  useEffect(() => {
    if (hasEnded) noteEnd();
  }, [hasEnded]);

  return (
    <div
      ref={place}
      data-session={sessionId}
      className={`${styles.terminal} ${column > 1 ? styles.beside : ""}`}
      style={{ gridColumn: column }}
      hidden={!visible}
    />
  );
}
