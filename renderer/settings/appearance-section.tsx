import { t } from "../../shared/texts/lookup";
import { type ThemeChoice, themeChoices } from "../theme/theme-choice";
import { Icon } from "../widgets/icon";
import styles from "./appearance-section.module.css";
import { LanguagePicker } from "./language-picker";
import { ThemePicture } from "./theme-picture";

export type Theme = { choice: ThemeChoice; chooseTheme: (choice: ThemeChoice) => void };

export function AppearanceSection({ choice, chooseTheme }: Theme) {
  return (
    <>
      <div
        role="radiogroup"
        aria-label={t("components.settings.section.appearance")}
        className={styles.themes}
      >
        {themeChoices().map(({ key, label }) => (
          <label key={key} className={styles.theme}>
            <input
              type="radio"
              name="theme"
              checked={key === choice}
              onChange={() => chooseTheme(key)}
            />
            <ThemePicture choice={key} />
            <span className={styles.name}>
              {key === choice && <Icon name="check" size={14} />}
              {label}
            </span>
          </label>
        ))}
      </div>
      <div className={styles.language}>
        <span aria-hidden="true">{t("components.language.label")}</span>
        <LanguagePicker />
      </div>
    </>
  );
}
