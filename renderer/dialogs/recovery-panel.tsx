/*
 * Shows a modal for data that could not be read, with a button that clears it and, where `onClose`
 * is given, one that goes on without clearing. It holds no state of its own: the caller runs the
 * clearing and reports back through `pending` and `error`. The two functions at the end supply the
 * texts for the two kinds of data, and the caller adds the rest of the props.
 */
import { useId } from "react";
import { t, tp } from "../../shared/texts/lookup";
import { focusInDialogs } from "../widgets/auto-focus";
import { Button } from "../widgets/button";
import { Failure } from "../widgets/failure";
import { Icon } from "../widgets/icon";
import { Modal } from "../widgets/modal";
import styles from "./recovery-panel.module.css";

type Props = {
  title: string;
  explanation: string;
  actionLabel: string;
  /** Clears what cannot be read. */
  onReset: () => void;
  /**
   * True while the clearing runs; it disables the clearing button so that it cannot be started
   * twice.
   */
  pending: boolean;
  /** Goes on without clearing. */
  onClose?: () => void;
  /**
   * Used only together with `onClose`; without it the button gets a general “not now” text.
   */
  closeLabel?: string;
  /** What the failed read said. */
  detail?: string;
  /** What a failed clearing said. */
  error?: string | null;
};

export function RecoveryPanel(props: Props) {
  const { title, explanation, actionLabel, onReset, pending, onClose, detail, error } = props;
  const titleId = useId();

  // Pending wins over an error, so a second attempt reads as clearing even if the caller still
  // passes the message of the first.
  function resetLabel() {
    if (pending) return t("components.recovery.clearing");
    return error ? t("components.common.tryAgain") : actionLabel;
  }

  return (
    <Modal labelledBy={titleId} onEscape={onClose} className={styles.panel}>
      <div className={styles.content}>
        <span className={styles.sign}>
          <Icon name="warn" size={20} />
        </span>
        {/* Not the first button: Enter would clear before anything was read. */}
        <h2 id={titleId} className={styles.title} tabIndex={-1} ref={focusInDialogs}>
          {title}
        </h2>
        <p>{explanation}</p>
        {detail && <p className={styles.detail}>{detail}</p>}
        {error && <Failure>{t("components.recovery.failed", { error })}</Failure>}
        <div className={styles.actions}>
          {onClose && (
            <Button variant="primary" onClick={onClose}>
              {props.closeLabel ?? t("components.recovery.notNow")}
            </Button>
          )}
          <Button disabled={pending} onClick={onReset}>
            {resetLabel()}
          </Button>
        </div>
      </div>
    </Modal>
  );
}

/**
 * The three texts `RecoveryPanel` requires, ready to be spread into its props.
 */
export function vaultRecovery() {
  return {
    title: t("components.recovery.vaultTitle"),
    explanation: tp("components.recovery.vaultExplanation"),
    actionLabel: t("components.recovery.vaultAction"),
  };
}

/**
 * The same shape as `vaultRecovery`, so a caller can use either in the same way.
 */
export function projectsRecovery() {
  return {
    title: t("components.recovery.projectsTitle"),
    explanation: t("components.recovery.projectsExplanation"),
    actionLabel: t("components.recovery.projectsAction"),
  };
}
