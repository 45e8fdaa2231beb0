import { useState } from "react";
import { historyKeepChannel, type KeptPoint } from "../../../shared/contract/history";
import { t } from "../../../shared/texts/lookup";
import { call } from "../../core";
import { useOneAtATime } from "../../use-one-at-a-time";
import { Button } from "../../widgets/button";
import { Mark } from "../../widgets/mark";
import { Screen } from "../../widgets/screen";
import { SteadyWords } from "../../widgets/steady-words";
import { useBegunVersion } from "./begun-version";
import { CommitFiles } from "./changes/commit-files";
import { leftOutMark } from "./left-out-mark";
import { SaveForm, type VersionWords } from "./save-form";
import styles from "./unsaved-work.module.css";

type Props = {
  projectId: string;
  /** How many files no version holds as they are now. */
  files: number;
  /** Nothing has been saved before. */
  isFirst: boolean;
  /** Why they cannot be saved now. */
  blocked: string | null;
  /** Resolves when the screen shows what has been saved. */
  onSaved: () => Promise<void>;
};

/** The work that is not a version yet, to look at and to save. */
export function UnsavedWork({ projectId, files, isFirst, blocked, onSaved }: Props) {
  const [isOpen, setOpen] = useState(false);
  const { isNaming, words, change, finish } = useBegunVersion(projectId);
  const [kept, setKept] = useState<KeptPoint | null>(null);

  const save = useOneAtATime(
    ["save-version", projectId],
    async ({ title, description }: VersionWords) => {
      const named = { name: title.trim(), description: description.trim() };
      const saved = await call(historyKeepChannel, { projectId, ...named });
      // The form goes together with the work that it was about.
      await onSaved();
      setKept(saved);
      finish();
    },
  );

  function cancel() {
    save.forget();
    change({ isNaming: false });
  }

  const say = (count: number) =>
    isFirst
      ? t("screens-more.line.unsavedFirst", { count })
      : t("screens-more.line.unsaved", { count });
  const hasForm = isNaming && !blocked;
  const leftOut = kept && leftOutMark(kept);
  return (
    <>
      {(files > 0 || hasForm) && (
        <section className={styles.sheet}>
          {files > 0 && (
            <div className={styles.work}>
              <button
                type="button"
                className={styles.fold}
                aria-expanded={isOpen}
                onClick={() => setOpen(!isOpen)}
              >
                <Triangle />
                <span className={styles.says}>
                  <strong>
                    <SteadyWords among={[say(99)]}>{say(files)}</SteadyWords>
                  </strong>
                  <span className={styles.see}>
                    {isOpen
                      ? t("screens-more.versions.hideChanges")
                      : t("screens-more.versions.seeChanges")}
                  </span>
                </span>
              </button>
              {!hasForm && !blocked && (
                <Button variant="primary" size="small" onClick={() => change({ isNaming: true })}>
                  {t("screens-more.versions.saveThem")}
                </Button>
              )}
            </div>
          )}
          {blocked && <p className={styles.blocked}>{blocked}</p>}
          {files > 0 && isOpen && (
            <div className={styles.changes}>
              <CommitFiles projectId={projectId} of={{ kind: "unsaved" }} />
            </div>
          )}
          {hasForm && (
            <Screen>
              <SaveForm
                words={words}
                onWords={(now) => change({ words: now })}
                isSaving={save.isPending}
                failure={save.failure}
                onSave={() => save.start(words)}
                onCancel={cancel}
              />
            </Screen>
          )}
        </section>
      )}
      {leftOut && (
        <div className={styles.leftOut}>
          <Mark {...leftOut} />
        </div>
      )}
    </>
  );
}

function Triangle() {
  return (
    <svg className={styles.triangle} viewBox="0 0 12 12" width="12" height="12" aria-hidden="true">
      <path d="M2.6 1.4v9.2a.6.6 0 0 0 .95.5l5.7-4.6a.6.6 0 0 0 0-1L3.55.9a.6.6 0 0 0-.95.5z" />
    </svg>
  );
}
