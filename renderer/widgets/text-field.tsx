import { useId } from "react";
import styles from "./text-field.module.css";

type Props = {
  label: string;
  /** A sentence under the field. */
  note?: string;
  value: string;
  onChange: (value: string) => void;
  placeholder?: string;
};

export function TextField({ label, note, value, onChange, placeholder }: Props) {
  const noteId = useId();
  return (
    <label className={styles.field}>
      <span className={styles.label}>{label}</span>
      <input
        value={value}
        onChange={({ target }) => onChange(target.value)}
        placeholder={placeholder}
        aria-describedby={note && noteId}
        spellCheck={false}
        autoComplete="off"
      />
      {note && (
        <span id={noteId} className={styles.note}>
          {note}
        </span>
      )}
    </label>
  );
}
