/*
 * Draws an info icon in a button that keeps no state: the parent passes isUnfolded, which sets
 * aria-expanded, and hears of presses through onToggle.
 */
import { Icon } from "./icon";
import styles from "./more-button.module.css";

type Props = { label: string; isUnfolded: boolean; onToggle: () => void };

/** Unfolds an explanation beside a title. */
export function MoreButton({ label, isUnfolded, onToggle }: Props) {
  return (
    <button
      type="button"
      className={styles.more}
      aria-label={label}
      title={label}
      aria-expanded={isUnfolded}
      onClick={onToggle}
    >
      <Icon name="info" size={14} />
    </button>
  );
}
