import { useState } from "react";
import type { KorvelProject } from "../../../shared/contract/projects";
import { sessionsAttachChannel } from "../../../shared/contract/terminals";
import { t } from "../../../shared/texts/lookup";
import { call } from "../../core";
import { Button } from "../../widgets/button";
import { useAskAssistant } from "../assistant/ask-assistant";
import { AskButton } from "../assistant/ask-button";
import { type FailedRun, fixRequest, hasCrashed } from "./fix-request";
import { lastLines } from "./last-lines";
import { PreviewPanel } from "./preview-panel";
import styles from "./start-trouble.module.css";

export type TroubleFacts = FailedRun & { sessionId: string };

type Props = { project: KorvelProject; facts: TroubleFacts };

/** Stands in the app's place when a start that Korvel made ended badly. */
export function StartTrouble({ project, facts }: Props) {
  const { ask, running } = useAskAssistant(project);
  const [printed, setPrinted] = useState<string[] | null>(null);

  // A session that the core no longer holds printed nothing that could be told.
  const readPrinted = () =>
    call(sessionsAttachChannel, { sessionId: facts.sessionId }).then(
      ({ text }) => lastLines(text),
      () => [],
    );

  async function askToFix(): Promise<string> {
    const lines = await readPrinted();
    const said = await ask(fixRequest(facts, lines.at(-1)));
    return running ? t("home.trouble.asked") : said;
  }

  return (
    <PreviewPanel mood="trouble" heading={t("home.trouble.heading")} body={whatHappened(facts)}>
      <AskButton
        ask={askToFix}
        failed={(message) => message}
        aside={
          <Button
            variant="quiet"
            ariaExpanded={printed !== null}
            onClick={async () => setPrinted(printed ? null : await readPrinted())}
          >
            {printed ? t("home.trouble.hidePrinted") : t("home.trouble.showPrinted")}
          </Button>
        }
      >
        {running ? t("home.trouble.askAssistant") : t("home.trouble.startClaude")}
      </AskButton>
      {printed && (
        <pre className={styles.printed}>
          <code>{printed.join("\n") || t("home.trouble.printedNothing")}</code>
        </pre>
      )}
    </PreviewPanel>
  );
}

function whatHappened({ exitCode }: TroubleFacts): string {
  if (hasCrashed(exitCode)) return t("home.trouble.crashed");
  return exitCode === 0 ? t("home.trouble.stoppedOnItsOwn") : t("home.trouble.error");
}
