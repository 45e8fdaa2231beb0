/*
 * Draws the steps as an ordered list, with a tick in place of the icon for those that are done. It
 * keeps no state; marks and words come ready from the caller.
 */
import { t } from "../../../../shared/texts/lookup";
import { Icon } from "../../../widgets/icon";
import styles from "./journey.module.css";
import type { JourneyStep } from "./journey-steps";

/** Where the branch is on its way. `points` when the box below speaks of the step that is due. */
export function Journey({ steps, points }: { steps: readonly JourneyStep[]; points: boolean }) {
  // Undefined when all steps are done or none has begun; then no step gets `data-points` set to
  // true.
  const due = steps.find(({ mark }) => mark === "now" || mark === "wait");
  return (
    <ol className={styles.journey} aria-label={t("screens-more.team.journeyLabel")}>
      {steps.map((step) => {
        const { icon, label, mark, sub } = step;
        return (
          <li
            key={icon}
            data-mark={mark}
            data-points={points && step === due}
            aria-current={mark === "now" ? "step" : undefined}
          >
            <span className={styles.bubble}>
              <Icon name={mark === "done" ? "tick" : icon} size={14} />
            </span>
            <strong>{label}</strong>
            <small title={sub}>{sub}</small>
          </li>
        );
      })}
    </ol>
  );
}
