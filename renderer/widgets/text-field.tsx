import { type ChangeEvent, useId } from "react";
import styles from "./text-field.module.css";

type Props = {
  label: string;
  /** A sentence under the field. */
  note?: string;
  value: string;
  onChange: (value: string) => void;
  placeholder?: string;
  /** How many lines of running text it shows. Without it the field takes one line. */
  lines?: number;
  /** For a text that is on its way: what is typed then would go with the field. */
  readOnly?: boolean;
};

export function TextField({ label, note, value, onChange, placeholder, lines, readOnly }: Props) {
  const [fieldId, noteId] = [useId(), useId()];
  const field = {
    id: fieldId,
    value,
    onChange: ({ target }: ChangeEvent<HTMLInputElement | HTMLTextAreaElement>) =>
      onChange(target.value),
    placeholder,
    readOnly,
    "aria-describedby": note && noteId,
  };
  return (
    <label htmlFor={fieldId} className={styles.field}>
      <span className={styles.label}>{label}</span>
      {lines === undefined ? (
        <input {...field} spellCheck={false} autoComplete="off" />
      ) : (
        <textarea {...field} rows={lines} />
      )}
      {note && (
        <span id={noteId} className={styles.note}>
          {note}
        </span>
      )}
    </label>
  );
}
