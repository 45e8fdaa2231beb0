import { type ChangeEvent, useId } from "react";
import { NOT_STORED } from "../not-stored";
import styles from "./text-field.module.css";

type Props = {
  label: string;
  /** A sentence under the field. */
  note?: string;
  /** The text breaks the rule that the note tells. */
  isWrong?: boolean;
  value: string;
  onChange: (value: string) => void;
  placeholder?: string;
  /** How many lines of running text it shows. Without it the field takes one line. */
  lines?: number;
  /** For a text that is on its way: what is typed then would go with the field. */
  readOnly?: boolean;
  maxLength?: number;
};

export function TextField({
  label,
  note,
  isWrong,
  value,
  onChange,
  placeholder,
  lines,
  readOnly,
  maxLength,
}: Props) {
  const [fieldId, noteId] = [useId(), useId()];
  const field = {
    id: fieldId,
    value,
    onChange: ({ target }: ChangeEvent<HTMLInputElement | HTMLTextAreaElement>) =>
      onChange(target.value),
    placeholder,
    readOnly,
    maxLength,
    "aria-invalid": isWrong,
    "aria-describedby": note && noteId,
  };
  return (
    <label htmlFor={fieldId} className={styles.field}>
      <span className={styles.label}>{label}</span>
      {lines === undefined ? (
        <input {...field} spellCheck={false} autoComplete="off" />
      ) : (
        <textarea {...field} form={NOT_STORED} rows={lines} />
      )}
      {note && (
        <span id={noteId} className={styles.note}>
          {note}
        </span>
      )}
    </label>
  );
}
