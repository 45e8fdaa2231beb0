import styles from "./dot.module.css";
import type { DotTone } from "./tone";

/** Says nothing to a screen reader: words beside it carry the meaning. */
export function Dot({ tone, size = 8 }: { tone: DotTone; size?: number }) {
  return (
    <span
      className={`${styles.dot} ${styles[tone]}`}
      style={{ width: size, height: size }}
      aria-hidden="true"
    />
  );
}
