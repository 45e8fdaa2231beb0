import { type KeyboardEvent, useRef } from "react";
import { FullRow, type RowData } from "./full-row";
import { type LineData, SingleLine } from "./single-line";
import styles from "./top-bar.module.css";

type Props = RowData & { small?: boolean; line?: LineData };

export function TopBar({ small = false, line, ...row }: Props) {
  const pillRef = useRef<HTMLButtonElement>(null);
  if (!small || !line) return <FullRow {...row} />;

  function foldOnEscape(event: KeyboardEvent) {
    if (event.key !== "Escape" || !line?.pill?.showing) return;
    event.preventDefault();
    line.pill.toggle();
    pillRef.current?.focus();
  }

  return (
    <>
      <SingleLine {...row} line={line} pillRef={pillRef} />
      {line.statusDetail && (
        // biome-ignore lint/a11y/noStaticElementInteractions: it hears the keys of what it holds.
        <div tabIndex={-1} className={styles.detail} onKeyDown={foldOnEscape}>
          {line.statusDetail}
        </div>
      )}
    </>
  );
}
