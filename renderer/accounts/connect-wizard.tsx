import { useEffect, useRef, useState } from "react";
import type { ProviderId } from "../../shared/contract/accounts";
import { t } from "../../shared/texts/lookup";
import { LinkButton } from "../widgets/link-button";
import styles from "./connect-wizard.module.css";
import { StepForm } from "./step-form";
import { useConnectionsChanged } from "./use-connections-changed";
import { wizardSteps } from "./wizard-steps";

type Props = {
  startAt: ProviderId;
  projectId: string | null;
  /** Whether GitHub offers a code to sign in with. */
  canSignIn: boolean;
  onDone: () => void;
};

export function ConnectWizard({ startAt, projectId, canSignIn, onDone }: Props) {
  const [chosen, choose] = useState(startAt);
  const connectionsChanged = useConnectionsChanged();
  const isOpen = useIsOpen();

  const steps = wizardSteps();
  const place = steps.findIndex(({ provider }) => provider === chosen);
  const [step, previous, next] = [steps[place], steps[place - 1], steps[place + 1]];
  if (!step) return null;

  /** GitHub tells of an approval also when this wizard has gone, and another one is open. */
  function connected() {
    void connectionsChanged();
    if (isOpen.current) onDone();
  }

  return (
    <>
      <p className={styles.step}>{t("home.wizard.step", { n: place + 1, total: steps.length })}</p>
      <StepForm
        key={chosen}
        step={step}
        projectId={projectId}
        canSignIn={canSignIn && step.supportsDeviceFlow}
        onConnected={connected}
      />
      <div className={styles.foot}>
        <LinkButton disabled={!previous} onClick={() => previous && choose(previous.provider)}>
          {t("home.wizard.back")}
        </LinkButton>
        <LinkButton onClick={() => (next ? choose(next.provider) : onDone())}>
          {next ? t("home.wizard.skip") : t("home.wizard.skipFinish")}
        </LinkButton>
      </div>
    </>
  );
}

function useIsOpen() {
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return isOpen;
}
