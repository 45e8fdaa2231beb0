/*
 * Shows one row field by field, lets the owner copy a field or the whole row, and changes a single
 * field through FieldEditor. Which field is being edited is kept here, while the text being typed
 * belongs to the editor. Values are read from the row prop on each render, so a row that is read
 * again shows at once, and the editor gets the newer value beside the one it began with.
 */
import type { MutationKey } from "@tanstack/react-query";
import { useState } from "react";
import type { Column, Row } from "../../../../shared/contract/tables";
import { t } from "../../../../shared/texts/lookup";
import { Button } from "../../../widgets/button";
import { Icon } from "../../../widgets/icon";
import type { NewValue } from "../use-table-changes";
import { FieldEditor } from "./field-editor";
import { fullValue, isWhole, ownText } from "./full-value";
import styles from "./row-panel.module.css";
import { SidePanel } from "./side-panel";

type Props = {
  saveKey: MutationKey;
  row: Row;
  /** Counted from 1. */
  number: number;
  /** Absent while the table is not described. */
  columns: readonly Column[] | undefined;
  /** Null where the row cannot be told from others. */
  onSave: ((column: string, value: NewValue, seen: unknown) => Promise<void>) | null;
  onClose: () => void;
};

/** One row, whole. One field at a time turns into a box where it stands. */
export function RowPanel({ saveKey, row, number, columns, onSave, onClose }: Props) {
  // The name of the field in its box, or null for none. One name and not a set is what keeps it to
  // one box at a time.
  const [edited, setEdited] = useState<string | null>(null);
  // Its button is there again, and takes the focus back.
  const [editedLast, setEditedLast] = useState<string | null>(null);
  const [copied, setCopied] = useState<string | null>(null);
  // Without a description the names come from the row itself, so that it can still be read and
  // copied.
  const fields =
    columns ?? Object.keys(row).map((name) => ({ name, key: false, generated: false }));

  // Remembers the field being left. After edit("title") and then edit(null), editedLast is
  // "title", and the edit button that comes back there takes the focus. Before any editing it is
  // null and no button does.
  function edit(name: string | null) {
    setEditedLast(edited);
    setEdited(name);
  }

  // The outcome is told only once the clipboard has answered, since the browser may refuse. The
  // message goes into the status line, where screen readers announce it.
  function copy(text: string, done: string) {
    navigator.clipboard.writeText(text).then(
      () => setCopied(done),
      () => setCopied(t("components.row.copyFailed")),
    );
  }

  return (
    <SidePanel
      title={t("components.row.title", { number })}
      closeLabel={t("components.row.close")}
      onClose={onClose}
      action={
        <Button
          variant="quiet"
          size="small"
          icon="copy"
          title={t("components.row.copyRow")}
          onClick={() => copy(JSON.stringify(row, null, 2), t("components.row.rowCopied"))}
        >
          <span className={styles.copyRow}>{t("components.row.copyRow")}</span>
        </Button>
      }
    >
      <p role="status" className={styles.note}>
        {copied}
      </p>
      {!onSave && <p className={styles.note}>{t("screens-data.change.noKey")}</p>}
      <dl className={styles.fields}>
        {fields.map(({ name, key, generated }) => {
          const value = row[name];
          // Asks for onSave as well, so a box that is open closes when the row can no longer be
          // told from others.
          const isEdited = onSave !== null && name === edited;
          // Keys, generated fields and values that have not come whole get no edit button, but
          // each field can be copied. Copying takes ownText and not what is shown: a NULL is
          // copied as an empty text, and JSON kept as text goes without the added line breaks.
          return (
            <div key={name}>
              <dt>
                <span>{name}</span>
                {onSave && !key && !generated && !isEdited && isWhole(value) && (
                  <button
                    type="button"
                    aria-label={t("components.row.editName", { name })}
                    // biome-ignore lint/a11y/noAutofocus: it has the place of the box that had the focus.
                    autoFocus={name === editedLast}
                    onClick={() => edit(name)}
                  >
                    {t("components.row.edit")}
                  </button>
                )}
                <button
                  type="button"
                  aria-label={t("components.row.copyName", { name })}
                  title={t("components.row.copyName", { name })}
                  onClick={() => copy(ownText(value), t("components.row.fieldCopied", { name }))}
                >
                  <Icon name="copy" size={13} />
                </button>
              </dt>
              <dd className={isEdited ? undefined : valueClass(value)}>
                {isEdited ? (
                  <FieldEditor
                    name={name}
                    saveKey={[...saveKey, name]}
                    value={value}
                    onSave={(next, seen) => onSave(name, next, seen)}
                    onClose={() => edit(null)}
                  />
                ) : (
                  fullValue(value)
                )}
              </dd>
            </div>
          );
        })}
      </dl>
    </SidePanel>
  );
}

/**
 * Sets a NULL apart from a text that happens to read "NULL", and shows objects and arrays as code.
 * Other values get no class.
 */
function valueClass(value: unknown): string | undefined {
  if (value === null || value === undefined) return styles.null;
  return typeof value === "object" ? styles.code : undefined;
}
