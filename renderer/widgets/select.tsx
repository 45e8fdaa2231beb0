import { useRef } from "react";
import { useKeptFocus } from "./use-kept-focus";

type Choice<Value extends string> = {
  value: Value;
  label: string;
  /** The language of the label, when it is not the window's. */
  lang?: string;
};

type Props<Value extends string> = {
  choices: readonly Choice<Value>[];
  value: Value;
  onChange: (value: Value) => void;
  ariaLabel?: string;
  disabled?: boolean;
};

export function Select<Value extends string>({
  choices,
  value,
  onChange,
  ariaLabel,
  disabled = false,
}: Props<Value>) {
  const select = useRef<HTMLSelectElement>(null);
  useKeptFocus(select, disabled);
  const chosen = choices.find((choice) => choice.value === value);
  return (
    <select
      ref={select}
      aria-label={ariaLabel}
      disabled={disabled}
      value={value}
      onChange={({ target }) => {
        const next = choices.find((choice) => choice.value === target.value);
        if (next) onChange(next.value);
      }}
    >
      {/* What the closed field shows. The browser's own text there is not cut short when it is long. */}
      <button type="button" lang={chosen?.lang}>
        {chosen?.label}
      </button>
      {choices.map(({ value: key, label, lang }) => (
        <option key={key} value={key} lang={lang}>
          {label}
        </option>
      ))}
    </select>
  );
}
