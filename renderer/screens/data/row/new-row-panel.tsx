/*
 * A form in a side panel that collects the values of a new row and hands them to onSave as a
 * record by column name. Only boxes the owner has touched are kept in state; the rest are filled
 * in as blank on each render. On saving, each box becomes a text, a NULL or nothing at all. The
 * saving runs through useOneAtATime, whose pending flag locks the boxes and whose failure is shown
 * at the foot.
 */
import type { MutationKey } from "@tanstack/react-query";
import { useState } from "react";
import type { Column } from "../../../../shared/contract/tables";
import { t } from "../../../../shared/texts/lookup";
import { useOneAtATime } from "../../../use-one-at-a-time";
import { Button } from "../../../widgets/button";
import { Failure } from "../../../widgets/failure";
import type { NewValue } from "../use-table-changes";
import styles from "./new-row-panel.module.css";
import { SidePanel } from "./side-panel";

/**
 * The tick and the text are kept apart, so taking the tick away brings back what was typed.
 */
type Box = { column: string; text: string; isEmpty: boolean };

type Props = {
  saveKey: MutationKey;
  columns: readonly Column[];
  onSave: (values: Record<string, NewValue>) => Promise<void>;
  onClose: () => void;
};

/** A row to add. A box left empty takes the table's own default. */
export function NewRowPanel({ saveKey, columns, onSave, onClose }: Props) {
  /** What stands in the boxes that the owner has changed. */
  const [boxes, setBoxes] = useState<Box[]>([]);
  // Generated columns get no box, as the database works out their values. The list follows the
  // columns and not the state, so a box whose column has gone is no longer sent.
  const fillable = columns
    .filter(({ generated }) => !generated)
    .map(({ name, key }) => {
      const nothing = { column: name, text: "", isEmpty: false };
      return { key, box: boxes.find(({ column }) => column === name) ?? nothing };
    });

  const save = useOneAtATime(
    saveKey,
    () => {
      // With "Ann" typed for name, the tick set for note and age untouched, this gives { name:
      // "Ann", note: null }. Age is missing, and so the table's default applies to it.
      const filled = fillable.flatMap(({ box }): [string, NewValue][] => {
        // The tick goes first, as text may still stand in the box under it.
        if (box.isEmpty) return [[box.column, null]];
        // A blank box is left out and not sent as an empty text, so an empty text cannot be stored
        // from this form. What is typed goes on as a string, also for columns of numbers.
        return box.text ? [[box.column, box.text]] : [];
      });
      return onSave(Object.fromEntries(filled));
    },
    onClose,
  );

  // Takes the old box of the column out before the new one goes in, so there is at most one for
  // each. Their order changes with that, but nothing depends on it, since the boxes are looked up
  // by name.
  function change(box: Box) {
    setBoxes([...boxes.filter(({ column }) => column !== box.column), box]);
  }

  return (
    <SidePanel
      title={t("components.row.newRow")}
      closeLabel={t("components.row.closeWithoutAdding")}
      onClose={onClose}
    >
      <p className={styles.note}>{t("components.row.defaults")}</p>
      <div className={styles.fields}>
        {fillable.map(({ key, box }, index) => (
          <div key={box.column}>
            <p className={styles.name}>
              <span>{box.column}</span>
              {key && <small>{t("components.row.key")}</small>}
              <label>
                <input
                  type="checkbox"
                  aria-label={t("components.row.emptyFor", { name: box.column })}
                  disabled={save.isPending}
                  checked={box.isEmpty}
                  onChange={({ target }) => change({ ...box, isEmpty: target.checked })}
                />
                {t("components.row.empty")}
              </label>
            </p>
            <input
              aria-label={t("components.row.valueFor", { name: box.column })}
              placeholder={key ? t("components.row.madeForYou") : t("components.row.default")}
              // biome-ignore lint/a11y/noAutofocus: the owner has just asked for the form.
              autoFocus={index === 0}
              autoComplete="off"
              spellCheck={false}
              disabled={box.isEmpty}
              // What is typed now would go with the form.
              readOnly={save.isPending}
              value={box.text}
              onChange={({ target }) => change({ ...box, text: target.value })}
            />
          </div>
        ))}
      </div>
      <footer className={styles.foot}>
        {save.failure && <Failure>{save.failure}</Failure>}
        <Button variant="primary" size="small" disabled={save.isPending} onClick={save.start}>
          {save.isPending ? t("components.common.adding") : t("components.table.addRow")}
        </Button>
        <Button variant="quiet" size="small" onClick={onClose}>
          {t("components.common.cancel")}
        </Button>
      </footer>
    </SidePanel>
  );
}
