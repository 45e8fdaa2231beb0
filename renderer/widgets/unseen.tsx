import type { ReactNode } from "react";
import styles from "./unseen.module.css";

type Props = {
  id?: string;
  /** Read out whenever it changes. */
  role?: "status";
  children: ReactNode;
};

/** Words for screen readers alone. */
export function Unseen({ id, role, children }: Props) {
  return (
    <span id={id} role={role} className={styles.unseen}>
      {children}
    </span>
  );
}
