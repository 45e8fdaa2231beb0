import type { ReactNode } from "react";
import { Icon } from "../../widgets/icon";
import styles from "./empty-state.module.css";

/** Stands where there is no data to look at. */
export function EmptyState({ children }: { children: ReactNode }) {
  return (
    <section className={styles.place}>
      <span className={styles.picture}>
        <Icon name="cylinder" size={22} />
      </span>
      {children}
    </section>
  );
}
