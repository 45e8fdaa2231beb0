/*
 * Asks for a branch name and creates the branch, either a fresh one or one that takes versions
 * along. The name is checked on each render, and that one result rules the button, the Enter key
 * and the warning at the field. Both ways of starting lead to the same `create`, which calls the
 * core first and then `onDone`.
 */
import { useState } from "react";
import { safeCopyNameSchema } from "../../../../shared/contract/safe-copies";
import { teamMoveToBranchChannel, teamNewBranchChannel } from "../../../../shared/contract/team";
import { t } from "../../../../shared/texts/lookup";
import { call } from "../../../core";
import { useOneAtATime } from "../../../use-one-at-a-time";
import { Button } from "../../../widgets/button";
import { Dialog } from "../../../widgets/dialog";
import { Icon } from "../../../widgets/icon";
import { TextField } from "../../../widgets/text-field";
import styles from "./team-dialogs.module.css";

/** Of a name that `safeCopyNameSchema` takes. */
const MOST_LETTERS = 40;

type Props = {
  projectId: string;
  /** Versions that GitHub did not take on the shared branch come along. */
  withVersions: boolean;
  /**
   * Only for the words in the dialog; the call does not send it.
   */
  shared: string;
  onClose: () => void;
  onDone: () => Promise<void>;
};

export function NewBranchDialog({ projectId, withVersions, shared, onClose, onDone }: Props) {
  const [name, setName] = useState("");
  // An empty name fails too and keeps the button off, but the field does not call it wrong before
  // anything is typed.
  const isName = safeCopyNameSchema.safeParse(name).success;
  const create = useOneAtATime(
    ["new-branch", projectId],
    async () => {
      // Both channels take the same project and name; `withVersions` alone decides which one is
      // called.
      await call(withVersions ? teamMoveToBranchChannel : teamNewBranchChannel, {
        projectId,
        name,
      });
      await onDone();
    },
    onClose,
  );

  return (
    <Dialog
      title={t("screens-more.team.newBranch")}
      onEscape={onClose}
      failure={create.failure}
      foot={
        <>
          <Button onClick={onClose}>{t("screens-more.common.cancel")}</Button>
          <Button
            variant="primary"
            disabled={!isName || create.isPending}
            onClick={() => create.start()}
          >
            {create.isPending && <Icon name="sync" isTurning />}
            {t("screens-more.newBranch.create")}
          </Button>
        </>
      }
    >
      <p className={styles.aside}>
        {withVersions
          ? t("screens-more.newBranch.move")
          : t("screens-more.newBranch.fresh", { branch: shared })}
      </p>
      <form
        className={styles.code}
        onSubmit={(event) => {
          // Without this the browser would submit the form itself and load the page anew.
          event.preventDefault();
          // Enter in the field comes through here and not through the button, so the name has to
          // be checked again.
          if (isName) create.start();
        }}
      >
        <TextField
          label={t("screens-more.newBranch.nameLabel")}
          note={t("screens-more.newBranch.rule")}
          isWrong={name !== "" && !isName}
          maxLength={MOST_LETTERS}
          placeholder={t("screens-more.newBranch.placeholder")}
          readOnly={create.isPending}
          value={name}
          onChange={setName}
        />
      </form>
    </Dialog>
  );
}
