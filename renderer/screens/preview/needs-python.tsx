import type { KorvelProject } from "../../../shared/contract/projects";
import { t, tp } from "../../../shared/texts/lookup";
import { useAskAssistant } from "../assistant/ask-assistant";
import { AskButton } from "../assistant/ask-button";
import { PreviewPanel } from "./preview-panel";

/** Stands in the app's place on a computer without the Python that the app runs on. */
export function NeedsPython({ project }: { project: KorvelProject }) {
  const { ask, running } = useAskAssistant(project);
  return (
    <PreviewPanel mood="trouble" heading={t("main.python.needs")} body={t("home.needsPython.body")}>
      <AskButton
        ask={() => ask(tp("home.request.needsPython"))}
        failed={(error) => t("home.needsPython.couldNotReach", { error })}
      >
        {running ? t("home.needsPython.ask") : t("home.needsPython.startClaude")}
      </AskButton>
    </PreviewPanel>
  );
}
