import type { Saying } from "./notes-words";
import styles from "./said.module.css";

/** Stands where notes would be. */
export function Said({ headline, detail, state }: Saying) {
  const role = state === "failed" ? "alert" : state !== "loading" ? "status" : undefined;
  const look = state ? styles[state] : "";
  return (
    <div role={role} className={`${styles.said} ${look}`}>
      <p>{headline}</p>
      {detail && <p className={styles.detail}>{detail}</p>}
    </div>
  );
}

/** Tells above a list that it may not be whole. */
export function Strip({ children }: { children: string | null }) {
  return children && <p className={styles.strip}>{children}</p>;
}
