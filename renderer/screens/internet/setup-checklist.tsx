/*
 * Draws the setup as a list of stages, with the steps nested under a stage that is active or
 * failed. It holds no state: setupStages works everything out from the heard steps on each render,
 * and the markup only lays it out. Names stand twice, once aria-hidden for the eye and once inside
 * Unseen as a phrase that also tells the progress, which is otherwise carried by data-progress and
 * the icon.
 */
import { t } from "../../../shared/texts/lookup";
import { Icon } from "../../widgets/icon";
import { Unseen } from "../../widgets/unseen";
import styles from "./setup-checklist.module.css";
import { type HeardStep, type Progress, setupStages } from "./setup-stages";

/** Every stage of a setup, and the steps of the one under way. */
export function SetupChecklist({ heard }: { heard: readonly HeardStep[] }) {
  // The percent is a whole number from 0 to 100 and goes into the bar's width as it is.
  const { stages, headline, percent } = setupStages(heard);
  return (
    <div className={styles.checklist}>
      <div className={styles.headline}>
        <span role="status">{headline}</span>
        <span className={styles.bar} aria-hidden="true">
          <span style={{ width: `${percent}%` }} />
        </span>
      </div>
      <ol className={styles.stages}>
        {stages.map(({ title, icon, progress, count, steps }) => (
          <li key={icon} className={styles.stage} data-progress={progress}>
            <span className={styles.badge}>
              <Icon name={progress === "done" ? "tick" : icon} />
            </span>
            <div className={styles.told}>
              <Unseen>{spoken(title, progress)}</Unseen>
              <p className={styles.title} aria-hidden="true">
                <span>{title}</span>
                <span className={styles.count}>{count}</span>
              </p>
              {steps.length > 0 && (
                <ol className={styles.steps}>
                  {steps.map(({ step, label, progress: moved }) => (
                    <li key={step} className={styles.step} data-progress={moved}>
                      <Unseen>{spoken(label, moved)}</Unseen>
                      <span aria-hidden="true">{label}</span>
                      {moved === "active" && (
                        <span className={styles.working} aria-hidden="true">
                          {t("screens-main.oti.working")}
                        </span>
                      )}
                    </li>
                  ))}
                </ol>
              )}
            </div>
          </li>
        ))}
      </ol>
    </div>
  );
}

/**
 * Serves stage titles and step labels alike, so the name has to be translated already.
 */
function spoken(name: string, progress: Progress): string {
  return t("screens-main.oti.stepAria", { name, state: STEP_STATE_WORDS[progress]() });
}

/**
 * Functions, so that each text is looked up during a render and not once when the module loads.
 */
const STEP_STATE_WORDS: Record<Progress, () => string> = {
  pending: () => t("screens-main.oti.stepState.pending"),
  active: () => t("screens-main.oti.stepState.active"),
  done: () => t("screens-main.oti.stepState.done"),
  failed: () => t("screens-main.oti.stepState.failed"),
};
