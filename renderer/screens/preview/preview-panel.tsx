import type { ReactNode } from "react";
import { AppPicture, type Mood } from "./app-picture";
import styles from "./preview-panel.module.css";

type Props = { mood: Mood; heading: string; body: string; children?: ReactNode };

/** What stands in the app's place: what is the matter, and what can be done about it. */
export function PreviewPanel({ mood, heading, body, children }: Props) {
  return (
    <div className={mood === "busy" ? styles.passing : styles.place}>
      <div className={styles.panel}>
        <AppPicture mood={mood} />
        {/* Nobody waits for an app to crash, so it is read out. */}
        <div role={mood === "trouble" ? "alert" : undefined}>
          <h2 className={styles.heading}>{heading}</h2>
          <p className={styles.body}>{body}</p>
        </div>
        {children && <div className={styles.more}>{children}</div>}
      </div>
    </div>
  );
}
