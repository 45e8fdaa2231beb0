import { useQueryClient } from "@tanstack/react-query";
import { scaffoldEnsureChannel } from "../../../shared/contract/kit";
import { t } from "../../../shared/texts/lookup";
import { call } from "../../core";
import { useOncePerProject } from "../../projects/use-once-per-project";
import { changedNowQuery } from "../../queries";
import { describeScaffold } from "./describe-scaffold";

/** Puts the assistant's instructions into the folder of each project that is opened. */
export function useEnsureScaffold(projectId: string, isFolderGone: boolean): string | null {
  const queryClient = useQueryClient();
  const note = useOncePerProject(projectId, isFolderGone, () =>
    call(scaffoldEnsureChannel, { projectId }).then(
      (report) => {
        // What Korvel itself adds is not told as a change of the folder.
        void queryClient.invalidateQueries(changedNowQuery(projectId));
        return () => describeScaffold(report);
      },
      (error: Error) => () => t("home.scaffold.failed", { error: error.message }),
    ),
  );
  return note?.() ?? null;
}
