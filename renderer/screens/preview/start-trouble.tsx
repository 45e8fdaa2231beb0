import { useState } from "react";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import { useAskAssistant } from "../assistant/ask-assistant";
import { AskButton } from "../assistant/ask-button";
import { type FailedRun, fixRequest, hasCrashed } from "./fix-request";
import { type Install, InstallButton } from "./install-button";
import { tellingLine } from "./last-lines";
import { PreviewPanel } from "./preview-panel";
import { Printed } from "./printed";
import { readPrinted } from "./read-printed";

export type TroubleFacts = FailedRun & {
  sessionId: string;
  /** It has answered before. */
  hasServed: boolean;
  /** What it lacks, for as long as it does. */
  install: Install | null;
};

type Props = { project: KorvelProject; facts: TroubleFacts };

/** Stands in the app's place when a start that Korvel made ended badly, or answers nobody. */
export function StartTrouble({ project, facts }: Props) {
  const { ask, running } = useAskAssistant(project);
  const [isOpen, setOpen] = useState(facts.isRunning);

  async function askToFix(): Promise<string> {
    const lines = await readPrinted(facts.sessionId);
    const said = await ask(fixRequest(facts, tellingLine(lines)));
    return running ? t("home.trouble.asked") : said;
  }

  const toggle = (
    <Button variant="quiet" ariaExpanded={isOpen} onClick={() => setOpen(!isOpen)}>
      {isOpen ? t("home.trouble.hidePrinted") : t("home.trouble.showPrinted")}
    </Button>
  );
  return (
    <PreviewPanel mood="trouble" {...whatHappened(facts)}>
      {facts.install ? (
        <>
          <InstallButton {...facts.install} />
          {toggle}
        </>
      ) : (
        <AskButton ask={askToFix} failed={(message) => message} aside={toggle}>
          {running ? t("home.trouble.askAssistant") : t("home.trouble.startClaude")}
        </AskButton>
      )}
      {isOpen && <Printed sessionId={facts.sessionId} isAskedFor={!facts.isRunning} />}
    </PreviewPanel>
  );
}

function whatHappened({ isRunning, hasServed, install, exitCode }: TroubleFacts) {
  if (!isRunning) {
    const body = install ? t("home.trouble.lacksPackages") : howItEnded(exitCode);
    return { heading: t("home.trouble.heading"), body };
  }
  return hasServed
    ? {
        heading: t("home.preview.stoppedAnswering.heading"),
        body: t("home.preview.stoppedAnswering.body"),
      }
    : { heading: t("home.preview.waitingApp.heading"), body: t("home.preview.starting.body") };
}

function howItEnded(exitCode: number | null): string {
  if (hasCrashed(exitCode)) return t("home.trouble.crashed");
  return exitCode === 0 ? t("home.trouble.stoppedOnItsOwn") : t("home.trouble.error");
}
