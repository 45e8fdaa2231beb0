/*
 * Has the core prepare each project's folder once and turns the outcome into a note for the open
 * project.
 */
import { scaffoldEnsureChannel } from "../../shared/contract/kit";
import { t } from "../../shared/texts/lookup";
import { call } from "../core";
import { describeScaffold } from "./describe-scaffold";
import { useOncePerProject } from "./use-once-per-project";

/** Puts the assistant's instructions into the folder of each project that is opened. */
export function useEnsureScaffold(activeId: string | null) {
  const { answer: note, askFor } = useOncePerProject({
    project: activeId === null ? null : { id: activeId },
    // Both outcomes become a function, so the sentence is made at each render and not fixed when
    // the answer comes. A failure counts as an answer too.
    ask: ({ id }) =>
      call(scaffoldEnsureChannel, { projectId: id }).then(
        (report) => () => describeScaffold(report),
        (error: Error) => () => t("home.scaffold.failed", { error: error.message }),
      ),
  });

  return {
    scaffoldNote: note?.() ?? null,
    ensureScaffold: (projectId: string) => askFor({ id: projectId }),
  };
}
