import { useRef, useState } from "react";
import { flushSync } from "react-dom";
import { t } from "../../../../shared/texts/lookup";
import { useOneAtATime } from "../../../use-one-at-a-time";
import { Button } from "../../../widgets/button";
import { Failure } from "../../../widgets/failure";
import type { TypedBox } from "../begun-changes";
import type { NewValue } from "../use-table-changes";
import styles from "./field-editor.module.css";
import { ownText } from "./whole-value";

const FEWEST_LINES = 2;
const MOST_LINES = 10;

type Props = {
  name: string;
  value: unknown;
  /** Absent until the owner has changed something. */
  typed: TypedBox | undefined;
  onTyped: (box: TypedBox) => void;
  onSave: (value: NewValue) => Promise<void>;
  onClose: () => void;
};

/** A field while it is changed. What is not saved stays in the box. */
export function FieldEditor({ name, value, typed, onTyped, onSave, onClose }: Props) {
  const [before] = useState(() => ({
    column: name,
    text: ownText(value),
    isEmpty: value === null || value === undefined,
  }));
  const box = typed ?? before;
  const { text, isEmpty } = box;

  const save = useOneAtATime(
    async () => {
      // The browser's boxes know one kind of line end, and would change those of the whole text.
      const written = before.text.includes("\r\n") ? text.replace(/\r?\n/g, "\r\n") : text;
      const isChanged = isEmpty !== before.isEmpty || (!isEmpty && written !== before.text);
      if (isChanged) await onSave(isEmpty ? null : written);
    },
    { onDone: onClose },
  );

  const area = useRef<HTMLTextAreaElement>(null);
  function tick(isTicked: boolean) {
    flushSync(() => onTyped({ ...box, isEmpty: isTicked }));
    if (!isTicked) area.current?.focus();
  }

  const lines = text.split("\n").length;
  return (
    <div ref={takeOver} className={styles.editor}>
      <textarea
        ref={area}
        aria-label={t("components.row.newValue", { name })}
        rows={Math.max(FEWEST_LINES, Math.min(lines, MOST_LINES))}
        disabled={isEmpty}
        // What is typed now would go with the box.
        readOnly={save.isPending}
        value={text}
        onChange={({ target }) => onTyped({ ...box, text: target.value })}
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
        <Button variant="primary" size="small" disabled={save.isPending} onClick={save.start}>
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

/** The button that was pressed has gone. Whoever comes back to a begun box stays where they are. */
function takeOver(editor: HTMLElement | null) {
  if (document.activeElement === document.body) {
    editor?.querySelector<HTMLElement>("textarea:enabled, input")?.focus();
  }
  editor?.scrollIntoView({ block: "nearest" });
}
