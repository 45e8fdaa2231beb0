/*
 * Line counts with their sign in front: 3 becomes +3 or −3.
 */
import styles from "./counts.module.css";

export function LinesAdded({ count }: { count: number }) {
  return <span className={`${styles.count} ${styles.added}`}>+{count}</span>;
}

export function LinesRemoved({ count }: { count: number }) {
  return <span className={`${styles.count} ${styles.removed}`}>−{count}</span>;
}
