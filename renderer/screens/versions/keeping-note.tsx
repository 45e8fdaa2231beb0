import type { HistoryNote } from "./describe-keeping-history";
import styles from "./keeping-note.module.css";

type Props = { note: HistoryNote; isTrouble: boolean };

/** Tells what became of keeping a history of the project. */
export function KeepingNote({ note, isTrouble }: Props) {
  return (
    <div role={isTrouble ? "alert" : undefined} className={styles.note} data-trouble={isTrouble}>
      <p>{note.line}</p>
      {note.detail && <p className={styles.detail}>{note.detail}</p>}
    </div>
  );
}
