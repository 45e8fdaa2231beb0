/*
 * Renders a native button whose type keeps a press from submitting a surrounding form, and hands
 * the label, the disabled state and the click handler straight to it.
 */
import type { ReactNode } from "react";
import styles from "./link-button.module.css";

type Props = {
  onClick: () => void;
  ariaLabel?: string;
  disabled?: boolean;
  children: ReactNode;
};

/** Looks like a link and acts in this window. */
export function LinkButton({ onClick, ariaLabel, disabled, children }: Props) {
  return (
    <button
      type="button"
      className={styles.link}
      aria-label={ariaLabel}
      disabled={disabled}
      onClick={onClick}
    >
      {children}
    </button>
  );
}
