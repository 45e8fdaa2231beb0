import type { SendUnderWay } from "../../../shared/contract/place-versions";
import type { PromoteStep } from "../../../shared/contract/send";
import { t } from "../../../shared/texts/lookup";

const STEP_LABELS = {
  shape: "screens-main.send.step.shape",
  send: "screens-main.send.step.send",
  build: "screens-main.send.step.build",
} as const;

type Facts = {
  /** This window has begun the send. */
  isMine: boolean;
  step: PromoteStep | null;
  underWay: SendUnderWay | undefined;
};

/** What is being done for a send; null while there is none. */
export function workingLine({ isMine, step, underWay }: Facts): string | null {
  const activeSendStepLabel = step && t(STEP_LABELS[step]);
  if (isMine) return activeSendStepLabel ?? t("screens-main.versions.working.sending");
  if (!underWay) return null;
  const what = whoSends(underWay);
  if (activeSendStepLabel) {
    return t("screens-main.versions.working.withStep", { step: activeSendStepLabel, what });
  }
  return what.charAt(0).toLocaleUpperCase() + what.slice(1);
}

function whoSends({ by, subject }: SendUnderWay): string {
  if (by === "owner") {
    return subject === null
      ? t("screens-main.versions.working.startedByOwner")
      : t("screens-main.versions.working.subjectStartedByOwner", { subject });
  }
  return subject === null
    ? t("screens-main.versions.working.startedByAssistant")
    : t("screens-main.versions.working.subjectStartedByAssistant", { subject });
}
