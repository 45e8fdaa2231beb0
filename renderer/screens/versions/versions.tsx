import { NoScreenYet } from "../../widgets/no-screen-yet";
import type { HistoryNote } from "./describe-keeping-history";
import styles from "./versions.module.css";

type Props = { historyNote: HistoryNote | null; historyTrouble: boolean };

/** Tells so far only what became of keeping a history. */
export function Versions({ historyNote, historyTrouble }: Props) {
  return (
    <NoScreenYet icon="clock">
      {historyNote && (
        <div
          role={historyTrouble ? "alert" : undefined}
          className={historyTrouble ? styles.trouble : styles.note}
        >
          <p>{historyNote.line}</p>
          {historyNote.detail && <p className={styles.detail}>{historyNote.detail}</p>}
        </div>
      )}
    </NoScreenYet>
  );
}
