import type { MutationKey } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { flushSync } from "react-dom";
import { t } from "../../../../shared/texts/lookup";
import { NOT_STORED } from "../../../not-stored";
import { useOneAtATime } from "../../../use-one-at-a-time";
import { Button } from "../../../widgets/button";
import { Failure } from "../../../widgets/failure";
import type { NewValue } from "../use-table-changes";
import styles from "./field-editor.module.css";
import { ownText } from "./full-value";

const FEWEST_LINES = 2;
const MOST_LINES = 10;

type Props = {
  name: string;
  saveKey: MutationKey;
  /** As the rows show it now, which the app may have changed since the owner began. */
  value: unknown;
  onSave: (value: NewValue, seen: unknown) => Promise<void>;
  onClose: () => void;
};

/** A field while it is changed. What is not saved stays in the box. */
export function FieldEditor({ name, saveKey, value, onSave, onClose }: Props) {
  const [begunWith] = useState(value);
  const [{ text, isEmpty }, setBox] = useState(() => contentOf(value));

  const save = useOneAtATime(
    saveKey,
    async (seen: unknown) => {
      const old = contentOf(seen);
      // The browser's boxes know one kind of line end, and would change those of the whole text.
      const written = old.text.includes("\r\n") ? text.replace(/\r?\n/g, "\r\n") : text;
      const isChanged = isEmpty !== old.isEmpty || (!isEmpty && written !== old.text);
      if (isChanged) await onSave(isEmpty ? null : written, seen);
    },
    onClose,
  );

  // Whoever was refused has been told to look again, and means what the rows show now.
  const seen = save.failure ? value : begunWith;

  const area = useRef<HTMLTextAreaElement>(null);
  function tick(isTicked: boolean) {
    flushSync(() => setBox({ text, isEmpty: isTicked }));
    if (!isTicked) area.current?.focus();
  }

  const lines = text.split("\n").length;
  return (
    <div ref={takeOver} className={styles.editor}>
      <textarea
        ref={area}
        form={NOT_STORED}
        aria-label={t("components.row.newValue", { name })}
        rows={Math.max(FEWEST_LINES, Math.min(lines, MOST_LINES))}
        disabled={isEmpty}
        // What is typed now would go with the box.
        readOnly={save.isPending}
        value={text}
        onChange={({ target }) => setBox({ text: target.value, isEmpty })}
      />
      <div className={styles.foot}>
        <label>
          <input
            type="checkbox"
            disabled={save.isPending}
            checked={isEmpty}
            onChange={({ target }) => tick(target.checked)}
          />
          {t("components.row.empty")}
        </label>
        <Button
          variant="primary"
          size="small"
          disabled={save.isPending}
          onClick={() => save.start(seen)}
        >
          {save.isPending ? t("components.row.saving") : t("components.row.save")}
        </Button>
        <Button variant="quiet" size="small" onClick={onClose}>
          {t("components.common.cancel")}
        </Button>
      </div>
      {save.failure && <Failure>{save.failure}</Failure>}
    </div>
  );
}

function contentOf(value: unknown) {
  return { text: ownText(value), isEmpty: value === null || value === undefined };
}

/** The button that was pressed has gone. */
function takeOver(editor: HTMLElement | null) {
  editor?.querySelector<HTMLElement>("textarea:enabled, input")?.focus();
  editor?.scrollIntoView({ block: "nearest" });
}
