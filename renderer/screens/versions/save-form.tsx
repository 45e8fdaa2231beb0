/*
 * A form for the title and the description of a version. The parent holds the words, so they can
 * outlive the form; each change hands it a whole new object. Saving goes through `onSave`, from
 * the button or from submitting, and the fields are read-only while it runs.
 */
import { type FormEvent, useEffect, useRef } from "react";
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import { Failure } from "../../widgets/failure";
import { TextField } from "../../widgets/text-field";
import styles from "./save-form.module.css";
import { titleProblem } from "./title-problem";

export type VersionWords = { title: string; description: string };

type Props = {
  words: VersionWords;
  onWords: (words: VersionWords) => void;
  isSaving: boolean;
  failure: string | undefined;
  onSave: () => void;
  onCancel: () => void;
};

/** Takes the words that the owner puts on a version. */
export function SaveForm({ words, onWords, isSaving, failure, onSave, onCancel }: Props) {
  const form = useRef<HTMLFormElement>(null);
  // Null when the title will do. It is worked out on every render, so it always fits the words
  // shown.
  const problem = titleProblem(words.title);

  useEffect(() => {
    // Whoever comes back to a begun form by the keyboard stays where they are.
    if (document.activeElement !== document.body) return;
    // Focusing would scroll by itself; that is held back, and the next line brings the whole form
    // into sight with the least movement.
    form.current?.querySelector("input")?.focus({ preventScroll: true });
    form.current?.scrollIntoView({ block: "nearest" });
  }, []);

  /** Enter in the title saves too. */
  function submit(event: FormEvent) {
    // Without this the browser would send the form itself and load the page anew.
    event.preventDefault();
    // The disabled button guards only its own clicks, so the title is checked here as well.
    if (!problem) onSave();
  }

  // The problem is put into words only once the title has something in it. Nobody is told off for
  // a field they have not begun.
  return (
    <form ref={form} className={styles.form} onSubmit={submit}>
      <TextField
        label={t("screens-more.common.title")}
        placeholder={t("screens-more.versions.titlePlaceholder")}
        readOnly={isSaving}
        value={words.title}
        onChange={(title) => onWords({ ...words, title })}
      />
      <TextField
        label={t("screens-more.common.description")}
        placeholder={t("screens-more.versions.descriptionPlaceholder")}
        lines={3}
        readOnly={isSaving}
        value={words.description}
        onChange={(description) => onWords({ ...words, description })}
      />
      <div className={styles.foot}>
        <Button
          variant="primary"
          size="small"
          disabled={problem !== null || isSaving}
          onClick={onSave}
        >
          {isSaving ? t("components.row.saving") : t("screens-more.versions.save")}
        </Button>
        <Button variant="quiet" onClick={onCancel}>
          {t("screens-more.common.cancel")}
        </Button>
        {problem && words.title !== "" && <p className={styles.problem}>{problem}</p>}
      </div>
      {failure && <Failure>{failure}</Failure>}
    </form>
  );
}
