/*
 * A dialog that asks before going back to a version. It holds no state: the parent passes in the
 * counts, the progress and the failure, and acts on the two callbacks.
 */
import type { Version } from "../../../shared/contract/history";
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import { Dialog } from "../../widgets/dialog";
import { Icon } from "../../widgets/icon";

type Props = {
  version: Version;
  /** How many versions came after it. */
  newer: number;
  /** How many files no version holds as they are now. */
  unsaved: number;
  /**
   * While true, the confirm button is disabled and shows a turning icon, so a second click starts
   * nothing. Cancel stays usable.
   */
  pending: boolean;
  failure: string | undefined;
  onCancel: () => void;
  onConfirm: () => void;
};

/** Tells what going back will do, and asks once. */
export function GoBack(props: Props) {
  const { version, newer, unsaved, pending, failure, onCancel, onConfirm } = props;
  // The focus is asked for on Cancel, so going back takes a deliberate step. The line about
  // unsaved files appears only when there are some.
  return (
    <Dialog
      title={t("screens-more.line.goBackQuestion", { title: version.title })}
      onEscape={onCancel}
      failure={failure}
      foot={
        <>
          <Button autoFocus onClick={onCancel}>
            {t("screens-more.common.cancel")}
          </Button>
          <Button variant="primary" disabled={pending} onClick={onConfirm}>
            {pending && <Icon name="sync" isTurning />}
            {t("screens-more.versions.goBack")}
          </Button>
        </>
      }
    >
      <p>{t("screens-more.line.goBackLine", { count: newer })}</p>
      {unsaved > 0 && <p>{t("screens-more.line.goBackUnsaved", { count: unsaved })}</p>}
    </Dialog>
  );
}
