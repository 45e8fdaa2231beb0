import styles from "./asked-badge.module.css";
import { type AskedMark, describeMark } from "./asked-mark";

/** A small sign of what the assistant last asked Korvel for, with the words on hover and focus. */
export function AskedBadge({ mark }: { mark: AskedMark }) {
  const words = describeMark(mark);
  return (
    <>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: without the focus its words stay hidden. */}
      <span role="img" tabIndex={0} aria-label={words} className={styles.badge}>
        {mark.times > 1 ? mark.times : "•"}
      </span>
      <span aria-hidden="true" className={styles.words}>
        {words}
      </span>
    </>
  );
}
