import { useQuery } from "@tanstack/react-query";
import type { ProviderId } from "../../shared/contract/accounts";
import { t } from "../../shared/texts/lookup";
import { githubSignInQuery, vaultStatusQuery } from "../queries";
import { Button } from "../widgets/button";
import { Modal } from "../widgets/modal";
import { ConnectWizard } from "./connect-wizard";
import styles from "./wizard-dialog.module.css";

type Props = {
  startAt: ProviderId;
  projectId: string | null;
  onClose: () => void;
  /** An account was connected, or there is none that the owner wants. */
  onDone: () => void;
};

export function WizardDialog({ startAt, projectId, onClose, onDone }: Props) {
  const vault = useQuery(vaultStatusQuery(projectId));
  const signIn = useQuery(githubSignInQuery);
  // Known in a moment, and what has the focus first depends on it.
  if (signIn.isPending) return null;

  function content() {
    if (vault.data) {
      const canSignIn = signIn.data?.available ?? false;
      return <ConnectWizard {...{ startAt, projectId, canSignIn, onDone }} />;
    }
    return (
      <p className={styles.note}>
        {vault.error
          ? t("home.wizard.cannotRead", { error: vault.error.message })
          : t("home.wizard.loading")}
      </p>
    );
  }

  return (
    <Modal label={t("components.wizard.label")} onEscape={onClose} className={styles.wizard}>
      <div className={styles.content}>{content()}</div>
      <div className={styles.close}>
        <Button variant="quiet" onClick={onClose}>
          {t("components.common.close")}
        </Button>
      </div>
    </Modal>
  );
}
