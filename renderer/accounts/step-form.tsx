import { useState } from "react";
import { PROVIDER_LABEL } from "../../shared/contract/accounts";
import { t } from "../../shared/texts/lookup";
import { Failure } from "../widgets/failure";
import { Icon } from "../widgets/icon";
import { MoreButton } from "../widgets/more-button";
import { ACCOUNT_MARK } from "./account-marks";
import { DeviceSignIn } from "./device-sign-in";
import { PasteToken } from "./paste-token";
import styles from "./step-form.module.css";
import { useConnect } from "./use-connect";
import { WhatItCanDo } from "./what-it-can-do";
import type { WizardStep } from "./wizard-steps";

type Props = {
  step: WizardStep;
  projectId: string | null;
  canSignIn: boolean;
  onConnected: () => void;
};

/** Connects one account, by a code or by a token. */
export function StepForm({ step, projectId, canSignIn, onConnected }: Props) {
  const { provider } = step;
  const [isExplained, explain] = useState(false);
  const { paste, signIn, code, isBusy } = useConnect({ provider, projectId, onConnected });
  const error = paste.error ?? signIn.error;
  const Mark = ACCOUNT_MARK[provider];
  const pasting = <PasteToken step={step} paste={paste} isBusy={isBusy} />;

  return (
    <>
      <div className={styles.head}>
        <span className={styles.mark}>
          <Mark />
        </span>
        <h2 className={styles.title}>
          {step.title}
          <MoreButton
            label={t("home.wizard.more", { name: PROVIDER_LABEL[provider] })}
            isUnfolded={isExplained}
            onToggle={() => explain(!isExplained)}
          />
        </h2>
        <p>{step.whatThisIsFor}</p>
      </div>
      {isExplained && (
        <div className={styles.more}>
          <WhatItCanDo provider={provider} />
        </div>
      )}
      {canSignIn && <DeviceSignIn code={code} isBusy={isBusy} onSignIn={() => signIn.mutate()} />}
      {canSignIn ? (
        <details className={styles.paste}>
          <summary>
            <Icon name="chevr" size={12} />
            {t("home.wizard.orPaste")}
          </summary>
          {pasting}
        </details>
      ) : (
        <div className={styles.paste}>{pasting}</div>
      )}
      {error && (
        <div className={styles.failure}>
          <Failure>{error.message}</Failure>
        </div>
      )}
    </>
  );
}
