/*
 * Draws a section's icon with a fixed sentence, and below it the note of that section if one is
 * handed in.
 */
import { t } from "../../shared/texts/lookup";
import { SECTION_ICONS } from "../frame/section-tabs";
import type { SectionKey } from "../frame/sections";
import { Icon } from "../widgets/icon";
import styles from "./no-screen-yet.module.css";

/**
 * A null detail draws no second paragraph. With isTrouble the note becomes an alert, which screen
 * readers speak unasked; left out, it counts as false.
 */
export type ScreenNote = { line: string; detail: string | null; isTrouble?: boolean };

type Props = { place: SectionKey; note?: ScreenNote | null };

/** Stands where a part of the window is still to come. */
export function NoScreenYet({ place, note }: Props) {
  return (
    <div className={styles.place}>
      <span className={styles.picture}>
        <Icon name={SECTION_ICONS[place]} size={22} />
      </span>
      <p>{t("components.app.noScreenYet")}</p>
      {note && (
        <div
          role={note.isTrouble ? "alert" : undefined}
          className={note.isTrouble ? styles.trouble : styles.note}
        >
          <p>{note.line}</p>
          {note.detail && <p className={styles.detail}>{note.detail}</p>}
        </div>
      )}
    </div>
  );
}
