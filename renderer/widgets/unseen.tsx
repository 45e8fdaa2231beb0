import type { ReactNode } from "react";
import styles from "./unseen.module.css";

/** Words for screen readers alone. */
export function Unseen({ id, children }: { id?: string; children: ReactNode }) {
  return (
    <span id={id} className={styles.unseen}>
      {children}
    </span>
  );
}
