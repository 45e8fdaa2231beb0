/*
 * Renders the form in which a filter is put together from a column, a condition and, where the
 * condition takes one, a value. The choices are kept as they were made, and what is in force is
 * derived from them at each render, so switching columns needs no reset. The finished filter goes
 * to onAdd, and taking the form away is up to the parent.
 */
import { type FormEvent, useState } from "react";
import type { Column, RowFilter } from "../../../../shared/contract/tables";
import { t } from "../../../../shared/texts/lookup";
import { Button } from "../../../widgets/button";
import { Select } from "../../../widgets/select";
import { conditionsFor, needsValue } from "./conditions";
import styles from "./new-filter.module.css";

/**
 * Placeholders for the kinds whose values have a set form; a text field of another kind shows the
 * general word.
 */
const EXAMPLES = { date: "2026-09-25", number: "100" };

type Props = {
  /**
   * The tuple type promises at least one column, so columns[0] can be read without a check.
   */
  columns: readonly [Column, ...Column[]];
  onAdd: (filter: RowFilter) => void;
  onCancel: () => void;
};

/** One condition that rows have to meet, put together as a sentence. */
export function NewFilter({ columns, onAdd, onCancel }: Props) {
  const [name, setName] = useState(columns[0].name);
  const [chosen, choose] = useState<RowFilter["op"]>("is");
  const [typed, type] = useState("");

  const { kind } = columns.find((column) => column.name === name) ?? columns[0];
  // Each list has "is" in it, which makes it a valid fallback for any kind.
  const conditions = conditionsFor(kind);
  // A condition that this column does not have is in force again with the next one that has it.
  const op = conditions.some((one) => one.op === chosen) ? chosen : "is";
  // Spaces alone count as nothing typed. For empty and not-empty the text is left out of the
  // filter but stays in the state, and is back when the condition takes a value again.
  const value = needsValue(op) ? typed.trim() : "";
  const isReady = !needsValue(op) || value !== "";

  function add() {
    // Both the button and the form's submit event lead here, so the check cannot rest on the
    // disabled button alone.
    if (isReady) onAdd({ column: name, op, value });
  }

  function submit(event: FormEvent) {
    // Otherwise the browser would submit the form itself and load the page anew.
    event.preventDefault();
    add();
  }

  return (
    <form className={styles.form} onSubmit={submit}>
      <span>{t("components.table.showRowsWhere")}</span>
      <Select
        ariaLabel={t("components.table.column")}
        choices={columns.map((column) => ({ value: column.name, label: column.name }))}
        value={name}
        onChange={setName}
      />
      <Select
        ariaLabel={t("components.table.condition")}
        choices={conditions.map((one) => ({ value: one.op, label: one.words }))}
        value={op}
        onChange={choose}
      />
      {needsValue(op) &&
        (kind === "yes-no" ? (
          <Select
            ariaLabel={t("components.table.value")}
            choices={[
              { value: "", label: t("components.table.choose") },
              { value: "1", label: t("components.table.yes") },
              { value: "0", label: t("components.table.no") },
            ]}
            value={typed === "1" || typed === "0" ? typed : ""}
            onChange={type}
          />
        ) : (
          <input
            aria-label={t("components.table.value")}
            placeholder={
              kind === "date" || kind === "number" ? EXAMPLES[kind] : t("components.table.value")
            }
            // biome-ignore lint/a11y/noAutofocus: the owner has just asked for it.
            autoFocus
            autoComplete="off"
            spellCheck={false}
            value={typed}
            onChange={({ target }) => type(target.value)}
          />
        ))}
      <Button variant="primary" size="small" disabled={!isReady} onClick={add}>
        {t("components.table.apply")}
      </Button>
      <Button variant="quiet" size="small" onClick={onCancel}>
        {t("components.common.cancel")}
      </Button>
    </form>
  );
}
