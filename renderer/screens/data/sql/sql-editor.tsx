import { useRef } from "react";
import { NOT_STORED } from "../../../not-stored";
import { colourSql } from "./colour-sql";
import styles from "./sql-editor.module.css";

type Props = { value: string; onChange: (value: string) => void; ariaLabel: string; rows: number };

/**
 * A text field whose own letters are invisible, over a layer that shows them in colour. Both wrap and
 * scroll alike.
 */
export function SqlEditor({ value, onChange, ariaLabel, rows }: Props) {
  const layer = useRef<HTMLPreElement>(null);
  return (
    <div className={styles.editor}>
      <pre ref={layer} className={styles.layer} aria-hidden="true">
        {colourSql(value).map(({ kind, text }, place) =>
          kind === "plain" ? (
            text
          ) : (
            // biome-ignore lint/suspicious/noArrayIndexKey: a piece is nothing but its place.
            <span key={place} className={styles[kind]}>
              {text}
            </span>
          ),
        )}
        {/* An empty last line has no height of its own. */}
        {value.endsWith("\n") && "\n"}
      </pre>
      <textarea
        aria-label={ariaLabel}
        rows={rows}
        spellCheck={false}
        autoCapitalize="off"
        form={NOT_STORED}
        value={value}
        onChange={({ target }) => onChange(target.value)}
        onScroll={({ currentTarget: { scrollTop, scrollLeft } }) =>
          layer.current?.scrollTo(scrollLeft, scrollTop)
        }
      />
    </div>
  );
}
