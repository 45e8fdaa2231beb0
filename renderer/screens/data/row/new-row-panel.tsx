import { useState } from "react";
import type { Column } from "../../../../shared/contract/tables";
import { t } from "../../../../shared/texts/lookup";
import { useOneAtATime } from "../../../use-one-at-a-time";
import { Button } from "../../../widgets/button";
import { Failure } from "../../../widgets/failure";
import type { NewValue } from "../use-table-changes";
import styles from "./new-row-panel.module.css";
import { SidePanel } from "./side-panel";

type Props = {
  columns: readonly Column[];
  onSave: (values: Record<string, NewValue>) => Promise<void>;
  onClose: () => void;
};

/** A row to add. A box left empty takes the table's own default. */
export function NewRowPanel({ columns, onSave, onClose }: Props) {
  const [texts, setTexts] = useState<ReadonlyMap<string, string>>(new Map());
  const [empties, setEmpties] = useState<ReadonlySet<string>>(new Set());
  const fillable = columns.filter(({ generated }) => !generated);

  const save = useOneAtATime(() => {
    const filled = fillable.flatMap(({ name }): [string, NewValue][] => {
      const text = texts.get(name);
      if (empties.has(name)) return [[name, null]];
      return text ? [[name, text]] : [];
    });
    return onSave(Object.fromEntries(filled));
  }, onClose);

  function setEmpty(name: string, isEmpty: boolean) {
    const others = [...empties].filter((other) => other !== name);
    setEmpties(new Set(isEmpty ? [...others, name] : others));
  }

  return (
    <SidePanel
      title={t("components.row.newRow")}
      closeLabel={t("components.row.closeWithoutAdding")}
      onClose={onClose}
    >
      <p className={styles.note}>{t("components.row.defaults")}</p>
      <div className={styles.fields}>
        {fillable.map(({ name, key }, index) => (
          <div key={name}>
            <p className={styles.name}>
              <span>{name}</span>
              {key && <small>{t("components.row.key")}</small>}
              <label>
                <input
                  type="checkbox"
                  aria-label={t("components.row.emptyFor", { name })}
                  checked={empties.has(name)}
                  onChange={({ target }) => setEmpty(name, target.checked)}
                />
                {t("components.row.empty")}
              </label>
            </p>
            <input
              aria-label={t("components.row.valueFor", { name })}
              placeholder={key ? t("components.row.madeForYou") : t("components.row.default")}
              // biome-ignore lint/a11y/noAutofocus: the owner has just asked for the form.
              autoFocus={index === 0}
              autoComplete="off"
              spellCheck={false}
              disabled={empties.has(name)}
              value={texts.get(name) ?? ""}
              onChange={({ target }) => setTexts(new Map(texts).set(name, target.value))}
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
