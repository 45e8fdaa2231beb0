/*
 * Wires the hook that asks the assistant into AskButton with a fixed request; the label depends on
 * whether an assistant already runs, and a failure message is shown as it comes.
 */
import type { KorvelProject } from "../../../shared/contract/projects";
import { useAskAssistant } from "./ask-assistant";
import { AskButton } from "./ask-button";
import { fixLabel } from "./fix-label";

type Props = { project: Pick<KorvelProject, "id" | "localPath">; request: string };

/** Stands beside a failure, and hands it to the assistant. */
export function FixButton({ project, request }: Props) {
  const { ask, running } = useAskAssistant(project);
  return (
    <AskButton
      variant="secondary"
      size="small"
      ask={() => ask(request)}
      failed={(message) => message}
    >
      {fixLabel(running)}
    </AskButton>
  );
}
