import type { ReactNode } from "react";
import { Icon } from "../../widgets/icon";
import styles from "./empty-data.module.css";

/** Stands where there is no data to look at. */
export function EmptyData({ children }: { children: ReactNode }) {
  return (
    <section className={styles.place}>
      <span className={styles.picture}>
        <Icon name="cylinder" size={22} />
      </span>
      {children}
    </section>
  );
}
