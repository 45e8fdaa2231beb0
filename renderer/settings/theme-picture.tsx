import type { ThemeChoice } from "../theme/theme-choice";
import styles from "./theme-picture.module.css";

const LOOKS = { light: ["light"], dark: ["dark"], system: ["light", "dark"] } as const;

/** A small window in the look of the choice. */
export function ThemePicture({ choice }: { choice: ThemeChoice }) {
  return (
    <span className={styles.picture} aria-hidden="true">
      {LOOKS[choice].map((look) => (
        <span key={look} className={`${styles.window} ${styles[look]}`}>
          <span className={styles.bar} />
          <span className={styles.surface} />
        </span>
      ))}
    </span>
  );
}
