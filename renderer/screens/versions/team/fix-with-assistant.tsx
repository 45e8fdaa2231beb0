import type { KorvelProject } from "../../../../shared/contract/projects";
import { Icon } from "../../../widgets/icon";
import { useAskAssistant } from "../../assistant/ask-assistant";
import { AskButton } from "../../assistant/ask-button";
import { fixLabel } from "../../assistant/fix-label";
import { type FailureToFix, fixRequest } from "./team-requests";

type Props = {
  project: KorvelProject;
  failure: FailureToFix;
  /** Empty while it is not known. */
  branch: string;
  /** Something else is under way. */
  waiting?: boolean;
};

/** Hands a failure to the assistant, with what git or GitHub said. */
export function FixWithAssistant({ project, failure, branch, waiting = false }: Props) {
  const { ask, running } = useAskAssistant(project);
  const { action, why, detail } = failure;
  return (
    <AskButton
      // What became of another failure is no news.
      key={[action, why, detail].join("\n")}
      variant="secondary"
      size="small"
      disabled={waiting}
      ask={() => ask(fixRequest(failure, branch))}
      failed={(message) => message}
    >
      <Icon name="chat" />
      {fixLabel(running)}
    </AskButton>
  );
}
