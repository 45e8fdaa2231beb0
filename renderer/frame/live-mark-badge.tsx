/*
 * Shows a live link's mark as a red-toned badge; the compact form hides the short text from view
 * and offers the announced one as a tooltip.
 */
import type { LiveLinkMark } from "../screens/internet/live-link-mark";
import { Dot } from "../widgets/dot";
import { Unseen } from "../widgets/unseen";
import styles from "./live-mark-badge.module.css";

export function LiveMarkBadge({
  mark,
  compact = false,
}: {
  mark: LiveLinkMark;
  compact?: boolean;
}) {
  return (
    <span
      role="status"
      aria-label={mark.announced}
      title={compact ? mark.announced : undefined}
      className={compact ? styles.compact : styles.badge}
    >
      <Dot tone="error" size={6} />
      {compact ? <Unseen>{mark.short}</Unseen> : mark.short}
    </span>
  );
}
