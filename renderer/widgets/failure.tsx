import type { ReactNode } from "react";
import styles from "./failure.module.css";
import { Icon } from "./icon";

/** Tells at once what went wrong, also to a screen reader. */
export function Failure({ children }: { children: ReactNode }) {
  return (
    <p role="alert" className={styles.failure}>
      <Icon name="warn" className={styles.icon} />
      <span>{children}</span>
    </p>
  );
}
