import { useState } from "react";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import { useAskAssistant } from "../assistant/ask-assistant";
import { AskButton } from "../assistant/ask-button";
import { type FailedRun, fixRequest, hasCrashed } from "./fix-request";
import { type Install, InstallButton } from "./install-button";
import { lastThing } from "./last-lines";
import { PreviewPanel } from "./preview-panel";
import { Printed } from "./printed";
import { readPrinted } from "./read-printed";

export type TroubleFacts = FailedRun & {
  sessionId: string;
  /** What it lacks, for as long as it does. */
  install: Install | null;
};

type Props = { project: KorvelProject; facts: TroubleFacts };

/** Stands in the app's place when an app that Korvel started has ended by itself. */
export function StartTrouble({ project, facts }: Props) {
  const { ask, running } = useAskAssistant(project);
  const [isOpen, setOpen] = useState(false);

  async function askToFix(): Promise<string> {
    const lines = await readPrinted(facts.sessionId);
    const said = await ask(fixRequest(facts, lastThing(lines)));
    return running ? t("home.trouble.asked") : said;
  }

  const toggle = (
    <Button variant="quiet" ariaExpanded={isOpen} onClick={() => setOpen(!isOpen)}>
      {isOpen ? t("home.trouble.hidePrinted") : t("home.trouble.showPrinted")}
    </Button>
  );
  return (
    <PreviewPanel
      mood="trouble"
      heading={facts.hasServed ? t("home.trouble.hasRun.heading") : t("home.trouble.heading")}
      body={facts.install ? t("home.trouble.lacksPackages") : troubleWords(facts)}
    >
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
      {isOpen && <Printed sessionId={facts.sessionId} isAskedFor />}
    </PreviewPanel>
  );
}

function troubleWords({ exitCode, hasServed }: FailedRun): string {
  if (hasCrashed(exitCode)) {
    return hasServed ? t("home.trouble.hasRun.crashed") : t("home.trouble.crashed");
  }
  if (exitCode !== 0) return t("home.trouble.error");
  return hasServed ? t("home.trouble.hasRun.stoppedOnItsOwn") : t("home.trouble.stoppedOnItsOwn");
}
