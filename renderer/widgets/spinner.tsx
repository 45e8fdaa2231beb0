import styles from "./spinner.module.css";

/** Says nothing to a screen reader: words beside it tell what is under way. */
export function Spinner() {
  return <span className={styles.spinner} aria-hidden="true" />;
}
