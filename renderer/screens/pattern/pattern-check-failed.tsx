import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { useAskAssistant } from "../assistant/ask-assistant";
import { AskButton } from "../assistant/ask-button";
import { fixLabel } from "../assistant/fix-label";
import { checkFailedRequest } from "./pattern-requests";

type Props = {
  project: KorvelProject;
  error: Error;
  /** Whether something else is to be done first. */
  canWait: boolean;
};

/** Has the assistant find out why Korvel could not tell how the app is put together. */
export function PatternCheckFailed({ project, error, canWait }: Props) {
  const { ask, running } = useAskAssistant(project);
  return (
    <AskButton
      size="small"
      variant={canWait ? "secondary" : "primary"}
      ask={() => ask(checkFailedRequest(error.message))}
      failed={(message) => t("screens-more.pattern.cannotReach", { error: message })}
    >
      {fixLabel(running)}
    </AskButton>
  );
}
