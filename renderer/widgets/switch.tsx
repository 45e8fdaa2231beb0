/*
 * Shows an on/off state that the parent holds: a press reports the opposite of isOn and changes
 * nothing here. useKeptFocus returns the focus once the button is enabled again, unless it has
 * moved on meanwhile.
 */
import { useRef } from "react";
import styles from "./switch.module.css";
import { useKeptFocus } from "./use-kept-focus";

type Props = {
  label: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
  disabled?: boolean;
};

export function Switch({ label, isOn, onChange, disabled = false }: Props) {
  const button = useRef<HTMLButtonElement>(null);
  useKeptFocus(button, disabled);
  return (
    <button
      ref={button}
      type="button"
      role="switch"
      aria-checked={isOn}
      aria-label={label}
      className={styles.switch}
      disabled={disabled}
      onClick={() => onChange(!isOn)}
    />
  );
}
