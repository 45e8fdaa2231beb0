/*
 * Shows the number of files and the sums of their added and removed lines, zeros included. A mark
 * is added when the changes come shortened.
 */
import type { Changes, FileChange } from "../../../../shared/contract/changes";
import { t } from "../../../../shared/texts/lookup";
import { Mark } from "../../../widgets/mark";
import { LinesAdded, LinesRemoved } from "./counts";
import styles from "./summary.module.css";

/** How much changed in all, whatever is shown of it. */
export function Summary({ files, shortened }: Changes) {
  const { plus, minus } = totals(files);
  return (
    <div className={styles.summary}>
      <FilesChanged count={files.length} />
      <LinesAdded count={plus} />
      <LinesRemoved count={minus} />
      {shortened && (
        <Mark
          label={t("screens-more.files.cutShort")}
          says={t("screens-more.files.cutShortSays")}
        />
      )}
    </div>
  );
}

/** The count is bold, and stands where the language wants it. */
function FilesChanged({ count }: { count: number }) {
  // The sentence is translated with a NUL where the count belongs and cut there. If it came out as
  // "In all \0 changed", `before` would be "In all " and `after` " changed", with the bold count
  // between them.
  const [before, after] = t("screens-more.files.changed", { files: "\0" }).split("\0");
  return (
    <span>
      {before}
      <strong>{t("screens-more.rows.files", { count })}</strong>
      {after}
    </span>
  );
}

/**
 * Adds up the counts that each file carries, not the lines listed for it.
 */
function totals(files: readonly FileChange[]) {
  let [plus, minus] = [0, 0];
  for (const file of files) {
    plus += file.plus;
    minus += file.minus;
  }
  return { plus, minus };
}
