/*
 * Renders a button that opens a list of checkboxes, one for each column, with shortcuts to show
 * everything or just the key columns. The set of hidden names belongs to the parent: a press
 * builds a new set and hands it to onHidden, and the boxes change when the parent passes it back.
 * The component's own state is whether the menu is open.
 */
import { useRef, useState } from "react";
import type { Column } from "../../../../shared/contract/tables";
import { t } from "../../../../shared/texts/lookup";
import { Button } from "../../../widgets/button";
import { useDismiss } from "../../../widgets/use-dismiss";
import styles from "./columns-menu.module.css";

type Props = {
  columns: readonly Column[];
  /** By name. */
  hidden: ReadonlySet<string>;
  onHidden: (hidden: ReadonlySet<string>) => void;
};

/** Chooses which columns show. It stays open while boxes are ticked. */
export function ColumnsMenu({ columns, hidden, onHidden }: Props) {
  const [isOpen, setOpen] = useState(false);
  const anchor = useRef<HTMLDivElement>(null);
  useDismiss(anchor, isOpen, () => {
    // What has the focus in the menu goes with it.
    const button = anchor.current?.querySelector("button");
    // The focus moves before the menu closes, since removing the element that has it would leave
    // the keyboard without a place. A focus that is already elsewhere is left alone.
    if (anchor.current?.contains(document.activeElement)) button?.focus();
    setOpen(false);
  });

  const total = columns.length;
  // Counted from the columns, so a hidden name that no column has does not lower it: columns a and
  // b with b and z hidden give 1 of 2.
  const shown = columns.filter(({ name }) => !hidden.has(name)).length;

  function show(name: string, isShown: boolean) {
    // The name is taken out in either case and put back when the box was cleared, so it cannot be
    // listed twice.
    const others = [...hidden].filter((other) => other !== name);
    onHidden(new Set(isShown ? others : [...others, name]));
  }

  return (
    <div ref={anchor} className={styles.anchor}>
      <Button
        variant="quiet"
        size="small"
        icon="columns"
        ariaExpanded={isOpen}
        onClick={() => setOpen(!isOpen)}
      >
        {hidden.size === 0
          ? t("components.table.columns")
          : t("components.table.columnsShown", { shown, total })}
      </Button>
      {isOpen && (
        <div className={styles.menu}>
          <button type="button" onClick={() => onHidden(new Set())}>
            {t("components.table.showAll")}
          </button>
          <button
            type="button"
            onClick={() =>
              onHidden(new Set(columns.filter(({ key }) => !key).map(({ name }) => name)))
            }
          >
            {t("components.table.onlyKey")}
          </button>
          <hr />
          {columns.map(({ name }) => (
            <label key={name}>
              <input
                type="checkbox"
                checked={!hidden.has(name)}
                onChange={({ target }) => show(name, target.checked)}
              />
              <span>{name}</span>
            </label>
          ))}
        </div>
      )}
    </div>
  );
}
