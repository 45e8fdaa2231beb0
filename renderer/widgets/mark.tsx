import { useState } from "react";
import styles from "./mark.module.css";

export type MarkWords = {
  label: string;
  /** A sentence that a press unfolds. */
  says: string | null;
};

/** A few words beside something. What more there is to say stands on a line of its own below. */
export function Mark({ label, says }: MarkWords) {
  const [isOpen, setOpen] = useState(false);
  if (says === null) return <span className={styles.label}>{label}</span>;
  return (
    <>
      <button
        type="button"
        className={styles.mark}
        aria-label={`${label}: ${says}`}
        aria-expanded={isOpen}
        onClick={() => setOpen(!isOpen)}
      >
        {label}
      </button>
      {isOpen && <p className={styles.says}>{says}</p>}
    </>
  );
}
