import styles from "./app-picture.module.css";

/** Before the first screen, on its way, not running, and in need of help. */
export type Mood = "fresh" | "busy" | "asleep" | "trouble";

/** A little app in a window of its own, in the mood of the one that is to appear. */
export function AppPicture({ mood }: { mood: Mood }) {
  return (
    <svg
      className={styles.picture}
      data-mood={mood}
      width="176"
      height="128"
      viewBox="0 0 176 128"
      aria-hidden="true"
    >
      <defs>
        <linearGradient id="app-picture-brand" x1="0" y1="0" x2="1" y2="0.6">
          <stop offset="0" stopColor="var(--brand-from)" />
          <stop offset="1" stopColor="var(--brand-to)" />
        </linearGradient>
      </defs>
      <rect className={styles.window} x="16.5" y="8.5" width="143" height="103" rx="12" />
      <path className={styles.rule} d="M17 28.5h142" />
      <g className={styles.dots}>
        <circle cx="28" cy="18.5" r="2.5" />
        <circle cx="36.5" cy="18.5" r="2.5" />
        <circle cx="45" cy="18.5" r="2.5" />
      </g>
      <g className={styles.page}>
        <rect className={styles.title} x="30" y="40" width="52" height="8" rx="4" />
        <rect className={styles.text} x="30" y="55" width="66" height="5" rx="2.5" />
        <rect className={styles.text} x="30" y="65" width="48" height="5" rx="2.5" />
        <rect className={styles.button} x="30" y="82" width="40" height="15" rx="7.5" />
        <rect className={styles.card} x="108" y="40" width="38" height="57" rx="8" />
        <circle className={styles.sun} cx="127" cy="58" r="8" />
        <rect className={styles.text} x="116" y="76" width="22" height="4" rx="2" />
        <rect className={styles.text} x="119" y="84" width="16" height="4" rx="2" />
      </g>
      {mood === "trouble" && (
        <g className={styles.sign}>
          <circle cx="152" cy="106" r="15" />
          <path d="M152 98.5v8" />
          <path d="M152 112.6v.1" />
        </g>
      )}
    </svg>
  );
}
