import type { ReactNode } from "react";
import styles from "./link-button.module.css";

/** Looks like a link and acts in this window. */
export function LinkButton({ onClick, children }: { onClick: () => void; children: ReactNode }) {
  return (
    <button type="button" className={styles.link} onClick={onClick}>
      {children}
    </button>
  );
}
