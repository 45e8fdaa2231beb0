/*
 * Shows one file: its name, its former name if it had one, its line counts, two buttons for the
 * view and the changed lines. The view is held by the parent; a button only reports its key
 * through `onView`, and the pressed state follows from `view`. A file without lines gets a
 * sentence instead of the table.
 */
import type { FileChange } from "../../../../shared/contract/changes";
import { getLanguage, t } from "../../../../shared/texts/lookup";
import { ChangedLines, type View } from "./changed-lines";
import { LinesAdded, LinesRemoved } from "./counts";
import styles from "./file-changes.module.css";

type Props = { file: FileChange; view: View; onView: (view: View) => void };

/** What changed in one file. */
export function FileChanges({ file, view, onView }: Props) {
  const { name, wasCalled, lines, plus, minus } = file;
  // `as const` keeps the keys as literals, which lets them be handed to `onView` as a `View`.
  const views = [
    { key: "unified", label: t("screens-more.files.unified") },
    { key: "side-by-side", label: t("screens-more.files.sideBySide") },
  ] as const;

  // A count of zero is left out. The language is the key of `ChangedLines`, so another language
  // mounts it anew instead of keeping its state.
  return (
    <div className={styles.file}>
      <header className={styles.head}>
        <p className={styles.path}>
          <span>
            <code>{name}</code>
            {wasCalled !== null && ` — ${t("screens-more.files.wasCalled", { name: wasCalled })}`}
          </span>
          {plus > 0 && <LinesAdded count={plus} />}
          {minus > 0 && <LinesRemoved count={minus} />}
        </p>
        <fieldset className={styles.views} aria-label={t("screens-more.files.howToShow")}>
          {views.map(({ key, label }) => (
            <button key={key} type="button" aria-pressed={key === view} onClick={() => onView(key)}>
              {label}
            </button>
          ))}
        </fieldset>
      </header>
      {lines.length > 0 ? (
        <ChangedLines key={getLanguage()} lines={lines} view={view} />
      ) : (
        <p className={styles.nothing}>{t("screens-more.history.changesNone")}</p>
      )}
    </div>
  );
}
