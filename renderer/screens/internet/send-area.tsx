import { useId } from "react";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import { Icon } from "../../widgets/icon";
import { useAskAssistant } from "../assistant/ask-assistant";
import { AskButton } from "../assistant/ask-button";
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
  const { ask, running } = useAskAssistant(project);
  const whyOffId = useId();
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
        {working ? `${working}…` : notice?.words}
      </p>
      {!working && notice?.request && (
        <AskButton
          variant="secondary"
          size="small"
          ask={() => ask(notice.request ?? "")}
          failed={(message) => message}
        >
          {running ? t("screens-more.team.fix.ask") : t("screens-more.team.fix.start")}
        </AskButton>
      )}
      {!working && notice?.needsSetupAgain && (
        <Button size="small" disabled={onSetUpAgain === null} onClick={onSetUpAgain ?? undefined}>
          {t("screens-main.pattern.setUpAgain")}
        </Button>
      )}
    </>
  );
}
