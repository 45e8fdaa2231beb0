/*
 * Draws a dialog with one fixed sentence, where Escape and the Close button, which takes the focus
 * first, both end in the caller's onClose.
 */
import { t } from "../../shared/texts/lookup";
import { Button } from "../widgets/button";
import { Dialog } from "../widgets/dialog";

/** Stands where a dialog is still to come. */
export function NoDialogYet({ title, onClose }: { title: string; onClose: () => void }) {
  return (
    <Dialog
      title={title}
      onEscape={onClose}
      foot={
        <Button autoFocus onClick={onClose}>
          {t("components.common.close")}
        </Button>
      }
    >
      <p>{t("components.app.noScreenYet")}</p>
    </Dialog>
  );
}
