import type { CSSProperties } from "react";

export type Choice<Value extends string> = {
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
  className?: string;
  style?: CSSProperties;
};

export function Select<Value extends string>({
  choices,
  value,
  onChange,
  ariaLabel,
  ...rest
}: Props<Value>) {
  const chosen = choices.find((choice) => choice.value === value);
  return (
    <select
      {...rest}
      aria-label={ariaLabel}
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
