/*
 * Shows the send button with the reason why it is off, and below it a status line with what can be
 * done next. While working is set, it takes the place of the notice and holds back both follow-up
 * buttons. The press comes ready made, so nothing is decided here about whether a send is allowed.
 */
import { useId } from "react";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import { Icon } from "../../widgets/icon";
import { FixButton } from "../assistant/fix-button";
import type { Press } from "./place-state";
import styles from "./send-area.module.css";
import type { SendNotice } from "./use-sends";

type Props = {
  project: KorvelProject;
  press: Press;
  isMain: boolean;
  onSend: () => void;
  /** What is being done for a send, while there is one. */
  working: string | null;
  notice: SendNotice | null;
  /** Null while it is already being done. */
  onSetUpAgain: (() => void) | null;
};

/** The button that sends a version to a place, and what became of the last press. */
export function SendArea(props: Props) {
  const { project, press, isMain, onSend, working, notice, onSetUpAgain } = props;
  // Ties the button to the hidden reason, which aria-describedby can use although it is not shown.
  // The title sits on the span around the button, because a disabled button often gets no mouse
  // events for a tooltip.
  const whyOffId = useId();
  // Called on each render and not on a press, so it has to be cheap and free of side effects.
  // Without a request there is no FixButton.
  const request = notice?.request?.();
  return (
    <>
      <span className={styles.press} title={press.whyOff ?? undefined}>
        <Button
          variant={isMain ? "primary" : "secondary"}
          disabled={press.whyOff !== null}
          onClick={onSend}
          ariaDescribedBy={press.whyOff === null ? undefined : whyOffId}
        >
          {press.label}
          <Icon name="arrow" />
        </Button>
        <span id={whyOffId} hidden>
          {press.whyOff}
        </span>
      </span>
      <p role="status" className={styles.note} data-tone={working ? "working" : notice?.tone}>
        {working ? `${working}…` : notice?.words()}
      </p>
      {!working && request && <FixButton project={project} request={request} />}
      {!working && notice?.needsSetupAgain && (
        <Button size="small" disabled={onSetUpAgain === null} onClick={onSetUpAgain ?? undefined}>
          {t("screens-main.pattern.setUpAgain")}
        </Button>
      )}
    </>
  );
}
