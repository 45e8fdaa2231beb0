import type { ReactNode } from "react";
import styles from "./door.module.css";

type Props = { title: string; body: string; action: ReactNode };

/** One way into Korvel. */
export function Door({ title, body, action }: Props) {
  return (
    <section className={styles.door}>
      <h2>{title}</h2>
      <p>{body}</p>
      {action}
    </section>
  );
}
