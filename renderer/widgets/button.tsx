import { type MouseEvent, type ReactNode, useRef } from "react";
import { focusInDialogs } from "./auto-focus";
import styles from "./button.module.css";
import { Icon } from "./icon";
import type { IconName } from "./icon-paths";
import { useKeptFocus } from "./use-kept-focus";

type Props = {
  variant?: "primary" | "secondary" | "calm" | "removing" | "quiet";
  size?: "regular" | "small";
  icon?: IconName;
  children?: ReactNode;
  onClick?: () => void;
  /** For work that is under way or not allowed. */
  disabled?: boolean;
  /** For the main action of a view that cannot run yet. */
  blocked?: boolean;
  ariaLabel?: string;
  title?: string;
  autoFocus?: boolean;
  ariaExpanded?: boolean;
  ariaDescribedBy?: string;
};

export function Button({
  variant = "secondary",
  size = "regular",
  icon,
  children,
  onClick,
  disabled = false,
  blocked = false,
  ariaLabel,
  title,
  autoFocus = false,
  ariaExpanded,
  ariaDescribedBy,
}: Props) {
  const isOff = disabled || blocked;
  const button = useRef<HTMLButtonElement>(null);
  useKeptFocus(button, isOff);
  const wordsPressed = useRef<string | null>(null);

  /** By the second press of a double click, something else may be offered in the same place. */
  function press({ detail, currentTarget: { textContent } }: MouseEvent) {
    if (detail > 1 && textContent !== wordsPressed.current) return;
    wordsPressed.current = textContent;
    onClick?.();
  }

  return (
    <button
      type="button"
      className={`${styles.button} ${styles[variant]} ${styles[size]} ${children ? "" : styles.bare}`}
      onClick={press}
      disabled={isOff}
      aria-label={ariaLabel}
      title={title}
      // biome-ignore lint/a11y/noAutofocus: only dialogs ask for it, on the control to begin with.
      autoFocus={autoFocus}
      ref={(element) => {
        button.current = element;
        if (autoFocus) focusInDialogs(element);
      }}
      aria-expanded={ariaExpanded}
      aria-describedby={ariaDescribedBy}
    >
      {icon && <Icon name={icon} />}
      {children}
    </button>
  );
}
