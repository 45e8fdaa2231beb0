/*
 * Asks before a project is taken off the list, and has the core remove it once confirmed. The
 * state of the one mutation drives the failure text, the button's label and whether it can be
 * pressed. `onRemoved` gets the project's id after a success, and the parent is expected to take
 * the dialog away then. The focus starts on the button that keeps the project, so a stray Enter
 * removes nothing.
 */
import { useMutation } from "@tanstack/react-query";
import { type KorvelProject, projectsRemoveChannel } from "../../shared/contract/projects";
import { t, textGap } from "../../shared/texts/lookup";
import { call } from "../core";
import { useSessions } from "../screens/assistant/session-store";
import { Button } from "../widgets/button";
import { Dialog } from "../widgets/dialog";
import styles from "./project-dialogs.module.css";

type Props = {
  project: KorvelProject;
  onCancel: () => void;
  onRemoved: (id: string) => void;
};

export function RemoveProjectDialog({ project, onCancel, onRemoved }: Props) {
  const remove = useMutation({
    mutationFn: () => call(projectsRemoveChannel, { id: project.id }),
    // Given to `useMutation` and not to `mutate`, so it also runs when the dialog was closed while
    // the call was under way.
    onSuccess: () => onRemoved(project.id),
  });

  // True while at least one session of this very project is running. It only adds a warning; the
  // removal stays possible.
  const isRunning = useSessions(({ sessions }) =>
    sessions.some(({ projectId, status }) => projectId === project.id && status === "running"),
  );

  return (
    <Dialog
      title={t("components.remove.title", { name: project.name })}
      onEscape={onCancel}
      failure={remove.error && t("components.remove.failed", { error: remove.error.message })}
      foot={
        <>
          <Button autoFocus onClick={onCancel}>
            {t("components.remove.keep")}
          </Button>
          <Button
            variant="removing"
            disabled={remove.isPending || remove.isSuccess}
            onClick={() => remove.mutate()}
          >
            {confirmLabel(remove.status)}
          </Button>
        </>
      }
    >
      <p>
        {t("components.remove.lead")}
        {textGap()}
        <strong>{t("components.remove.nothingDeleted")}</strong>
        {textGap()}
        {t("components.remove.rest")}
      </p>
      {isRunning && <p>{t("components.remove.running")}</p>}
      <p className={styles.path}>
        {t("components.remove.folder")} <strong>{project.localPath}</strong>
      </p>
    </Dialog>
  );
}

/**
 * A failure turns the button into a retry. Success keeps the label of the pending state, so the
 * first wording does not come back just before the dialog goes.
 */
function confirmLabel(status: "idle" | "pending" | "success" | "error"): string {
  switch (status) {
    case "idle":
      return t("components.remove.confirm");
    case "error":
      return t("components.common.tryAgain");
    case "pending":
    case "success":
      return t("components.common.removing");
  }
}
