/*
 * Offers to open a project that was left closed, to remove it, or to go on without it. Removing
 * swaps this dialog for `RemoveProjectDialog` instead of stacking a second one, and only one local
 * flag decides which of them is rendered. Without `onClose` there is neither a button to decline
 * nor a handler for Escape.
 */
import { useState } from "react";
import type { KorvelProject } from "../../shared/contract/projects";
import { t } from "../../shared/texts/lookup";
import { Button } from "../widgets/button";
import { Dialog } from "../widgets/dialog";
import { RemoveProjectDialog } from "./remove-project-dialog";

type Props = {
  project: KorvelProject;
  onOpen: () => void;
  onRemoved: (id: string) => void;
  /** Absent while there is no other project to go on with. */
  onClose?: () => void;
};

/** Tells why a project was not opened by itself. */
export function LeftClosedDialog({ project, onOpen, onRemoved, onClose }: Props) {
  const [isRemoving, setRemoving] = useState(false);
  if (isRemoving) {
    // Cancelling the removal leads back to the first dialog, not out of both.
    const keep = () => setRemoving(false);
    return <RemoveProjectDialog project={project} onCancel={keep} onRemoved={onRemoved} />;
  }
  return (
    <Dialog
      title={t("components.leftClosed.title", { name: project.name })}
      onEscape={onClose}
      foot={
        <>
          <Button onClick={() => setRemoving(true)}>{t("components.remove.confirm")}</Button>
          {onClose && (
            <Button autoFocus onClick={onClose}>
              {t("components.recovery.notNow")}
            </Button>
          )}
          <Button variant="primary" onClick={onOpen}>
            {t("components.leftClosed.open")}
          </Button>
        </>
      }
    >
      <p>{t("components.leftClosed.why")}</p>
    </Dialog>
  );
}
