import type { Saying } from "./notes-words";
import styles from "./said.module.css";

/** Stands where notes would be. */
export function Said({ headline, detail, state }: Saying) {
  const look = state ? styles[state] : "";
  return (
    <div role={state === "failed" ? "alert" : undefined} className={`${styles.said} ${look}`}>
      <p>{headline}</p>
      {detail && <p className={styles.detail}>{detail}</p>}
    </div>
  );
}

/** Tells above a list that it may not be whole. */
export function Strip({ children }: { children: string | null }) {
  return children && <p className={styles.strip}>{children}</p>;
}
