/*
 * Lets the owner write a title and body and sends them off as a pull request. Words reach the form
 * in two ways: by typing, and by a draft event that the assistant's work sets off. A draft fills
 * an empty form, but waits as an offer beside words that are already there. Both ways go through
 * the same form state, and the button opens once the title passes `hasTitle`.
 */
import { useEffect, useState } from "react";
import type { KorvelProject } from "../../../../shared/contract/projects";
import { teamCreatePrChannel, teamPrDraftEvent } from "../../../../shared/contract/team";
import { t } from "../../../../shared/texts/lookup";
import { call, subscribe } from "../../../core";
import { useOneAtATime } from "../../../use-one-at-a-time";
import { Button } from "../../../widgets/button";
import { Dialog } from "../../../widgets/dialog";
import { Failure } from "../../../widgets/failure";
import { Icon } from "../../../widgets/icon";
import { LinkButton } from "../../../widgets/link-button";
import { TextField } from "../../../widgets/text-field";
import { useAskAssistant } from "../../assistant/ask-assistant";
import { EMPTY_FORM, hasTitle, type PullRequestForm, withDraft } from "./pull-request-form";
import styles from "./team-dialogs.module.css";
import { prDraftRequest } from "./team-requests";

type Props = {
  project: KorvelProject;
  /**
   * Shown in the dialog and named in the request to the assistant; the create call itself does not
   * carry it.
   */
  branch: string;
  shared: string;
  onClose: () => void;
  onDone: () => Promise<void>;
};

/** The owner's words for their pull request. The assistant can write them while this is open. */
export function CreatePullRequestDialog({ project, branch, shared, onClose, onDone }: Props) {
  const { id: projectId } = project;
  const [form, setForm] = useState(EMPTY_FORM);
  const { ask, running } = useAskAssistant(project);
  // Merges into the newest form instead of the one from this render, so an answer that arrives
  // late does not undo typing done in the meantime.
  const change = (part: Partial<PullRequestForm>) => setForm((now) => ({ ...now, ...part }));

  const create = useOneAtATime(
    ["create-pull-request", projectId],
    async () => {
      // Trimmed here because `hasTitle` measures the trimmed title: 256 letters with a space on
      // each side pass the check and go out as 256.
      const [title, body] = [form.title.trim(), form.body.trim()];
      await call(teamCreatePrChannel, { projectId, title, body });
      // Runs only once the call has succeeded; a rejected call skips it.
      await onDone();
    },
    onClose,
  );
  // The answer to `ask` ends up only in the note. The title and body come separately, through the
  // draft event below.
  const write = useOneAtATime(["write-pull-request", projectId], async () => {
    // Takes the old note away before asking, so it does not stand there during a new attempt or
    // after a failed one.
    change({ note: "" });
    change({ note: await ask(prDraftRequest(branch)) });
  });
  // What `subscribe` returns serves as the effect's cleanup, so a change of project or closing the
  // dialog ends the old subscription.
  useEffect(
    () =>
      subscribe(teamPrDraftEvent, ({ projectId: id, ...draft }) => {
        // Drafts for other projects are passed over. The updater lets `withDraft` judge the words
        // as they are when the draft arrives, so the form need not be a dependency.
        if (id === projectId) setForm((now) => withDraft(now, draft));
      }),
    [projectId],
  );

  const { title, body, offered, note } = form;
  return (
    <Dialog
      title={t("screens-more.team.createPr")}
      onEscape={onClose}
      failure={create.failure}
      foot={
        <>
          <Button onClick={onClose}>{t("screens-more.common.cancel")}</Button>
          <Button
            variant="primary"
            disabled={!hasTitle(form) || create.isPending}
            onClick={() => create.start()}
          >
            <Icon name={create.isPending ? "sync" : "pr"} isTurning={create.isPending} />
            {t("screens-more.team.createPr")}
          </Button>
        </>
      }
    >
      <p className={styles.aside}>
        <code>{branch}</code> → <code>{shared}</code>. {t("screens-more.pr.reviews")}
      </p>
      <TextField
        label={t("screens-more.common.title")}
        readOnly={create.isPending}
        value={title}
        onChange={(value) => change({ title: value })}
      />
      <TextField
        label={t("screens-more.common.description")}
        lines={4}
        readOnly={create.isPending}
        value={body}
        onChange={(value) => change({ body: value })}
      />
      <div>
        <LinkButton disabled={write.isPending} onClick={() => write.start()}>
          {running ? t("screens-more.pr.writeIt") : t("screens-more.pr.startWrite")}
        </LinkButton>
      </div>
      {offered && (
        <section className={styles.offer}>
          <p>{t("screens-more.pr.assistantWrote")}</p>
          <strong>{offered.title}</strong>
          {offered.body && <p className={styles.lines}>{offered.body}</p>}
          <div className={styles.choice}>
            <Button
              variant="primary"
              size="small"
              onClick={() => change({ ...offered, offered: null })}
            >
              {t("screens-more.pr.useThis")}
            </Button>
            <Button variant="quiet" onClick={() => change({ offered: null })}>
              {t("screens-more.pr.keepMine")}
            </Button>
          </div>
        </section>
      )}
      {write.failure && <Failure>{write.failure}</Failure>}
      <p role="status" className={styles.aside}>
        {note}
      </p>
    </Dialog>
  );
}
