import { type KeyboardEvent, useRef, useState } from "react";
import { t } from "../../shared/texts/lookup";
import { Button } from "../widgets/button";
import { FullRow, type RowData } from "./full-row";
import { type LineData, SingleLine } from "./single-line";
import styles from "./top-bar.module.css";

type Props = Omit<RowData, "foldButton"> & {
  small?: boolean;
  line?: LineData;
  onToggleSize?: () => void;
};

export function TopBar({ small = false, line, onToggleSize, ...data }: Props) {
  const pillRef = useRef<HTMLButtonElement>(null);
  const [isTurnedByHand, setTurnedByHand] = useState(false);
  const single = small ? line : undefined;

  function toggleSize() {
    setTurnedByHand(true);
    onToggleSize?.();
  }

  const foldButton = onToggleSize && (
    // The pressed one goes with its row, and leaves the focus to the one of the other row.
    <FoldButton small={Boolean(single)} onToggle={toggleSize} autoFocus={isTurnedByHand} />
  );
  if (!single) return <FullRow {...data} foldButton={foldButton} />;

  function foldOnEscape(event: KeyboardEvent) {
    if (event.key !== "Escape" || !single?.pill?.showing) return;
    event.preventDefault();
    single.pill.toggle();
    pillRef.current?.focus();
  }

  return (
    <>
      <SingleLine {...data} foldButton={foldButton} line={single} pillRef={pillRef} />
      {single.statusDetail && (
        // biome-ignore lint/a11y/noStaticElementInteractions: it hears the keys of what it holds.
        <div tabIndex={-1} className={styles.detail} onKeyDown={foldOnEscape}>
          {single.statusDetail}
        </div>
      )}
    </>
  );
}

type FoldButtonProps = { small: boolean; onToggle: () => void; autoFocus: boolean };

function FoldButton({ small, onToggle, autoFocus }: FoldButtonProps) {
  const { label, icon } = foldToggle(small);
  return (
    <Button
      variant="quiet"
      icon={icon}
      ariaLabel={label}
      title={label}
      autoFocus={autoFocus}
      onClick={onToggle}
    />
  );
}

function foldToggle(small: boolean) {
  return small
    ? ({ label: t("components.shell.unfoldTop"), icon: "fold-down" } as const)
    : ({ label: t("components.shell.foldTop"), icon: "fold-up" } as const);
}
