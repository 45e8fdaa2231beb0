import { scaffoldEnsureChannel } from "../../../shared/contract/kit";
import { t } from "../../../shared/texts/lookup";
import { call } from "../../core";
import { useOncePerProject } from "../../projects/use-once-per-project";
import { describeScaffold } from "./describe-scaffold";

/** Puts the assistant's instructions into the folder of each project that is opened. */
export function useEnsureScaffold(projectId: string): string | null {
  const note = useOncePerProject(projectId, () =>
    call(scaffoldEnsureChannel, { projectId }).then(
      (report) => () => describeScaffold(report),
      (error: Error) => () => t("home.scaffold.failed", { error: error.message }),
    ),
  );
  return note?.() ?? null;
}
