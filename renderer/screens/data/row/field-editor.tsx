import { useRef, useState } from "react";
import { flushSync } from "react-dom";
import { t } from "../../../../shared/texts/lookup";
import { useOneAtATime } from "../../../use-one-at-a-time";
import { Button } from "../../../widgets/button";
import { Failure } from "../../../widgets/failure";
import type { NewValue } from "../use-table-changes";
import styles from "./field-editor.module.css";
import { ownText } from "./whole-value";

const FEWEST_LINES = 2;
const MOST_LINES = 10;

type Props = {
  name: string;
  value: unknown;
  onSave: (value: NewValue) => Promise<void>;
  onClose: () => void;
};

/** A field while it is changed. What is not saved stays in the box. */
export function FieldEditor({ name, value, onSave, onClose }: Props) {
  const [before] = useState(() => ({
    text: ownText(value),
    isEmpty: value === null || value === undefined,
  }));
  const [text, setText] = useState(before.text);
  const [isEmpty, setEmpty] = useState(before.isEmpty);

  const save = useOneAtATime(async () => {
    const isChanged = isEmpty !== before.isEmpty || (!isEmpty && text !== before.text);
    if (isChanged) await onSave(isEmpty ? null : text);
  }, onClose);

  const box = useRef<HTMLTextAreaElement>(null);
  function tick(isTicked: boolean) {
    flushSync(() => setEmpty(isTicked));
    if (!isTicked) box.current?.focus();
  }

  const lines = text.split("\n").length;
  return (
    <div ref={scrollIntoSight} className={styles.editor}>
      <textarea
        ref={box}
        aria-label={t("components.row.newValue", { name })}
        // biome-ignore lint/a11y/noAutofocus: it opens where the owner has just pressed.
        autoFocus
        rows={Math.max(FEWEST_LINES, Math.min(lines, MOST_LINES))}
        disabled={isEmpty}
        value={text}
        onChange={({ target }) => setText(target.value)}
      />
      <div className={styles.foot}>
        <label>
          <input
            type="checkbox"
            // biome-ignore lint/a11y/noAutofocus: the box cannot take the focus then.
            autoFocus={before.isEmpty}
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

function scrollIntoSight(element: HTMLElement | null) {
  element?.scrollIntoView({ block: "nearest" });
}
