/*
 * Draws one button for each source it is given and reports the one pressed. It keeps no state: the
 * pressed look follows the source prop, so the caller must pass the new source back.
 */
import type { DataWhere } from "../../../../shared/contract/data-edits";
import { DISPLAY_NAME } from "../../../../shared/contract/places";
import { t } from "../../../../shared/texts/lookup";
import { Icon } from "../../../widgets/icon";
import styles from "./source-switch.module.css";

type Props = {
  sources: readonly DataWhere[];
  source: DataWhere;
  onSource: (source: DataWhere) => void;
  isLiveOpen: boolean;
};

/** Whose data the owner looks at: this computer's, or that of one of the app's places. */
export function SourceSwitch({ sources, source, onSource, isLiveOpen }: Props) {
  // Every source needs a label here. The places bring theirs from DISPLAY_NAME, and only this
  // computer's is added.
  const labels = { local: t("screens-data.source.local"), ...DISPLAY_NAME };
  return (
    <fieldset className={styles.switch} aria-label={t("screens-data.switch.label")}>
      {sources.map((where) => (
        <button
          key={where}
          type="button"
          aria-pressed={where === source}
          onClick={() => onSource(where)}
        >
          {where === "live" && <Icon name={isLiveOpen ? "warn" : "lock"} size={13} />}
          {labels[where]}
        </button>
      ))}
    </fieldset>
  );
}
