import { useMutation } from "@tanstack/react-query";
import { scaffoldEnsureChannel } from "../../shared/contract/kit";
import type { KorvelProject } from "../../shared/contract/projects";
import { t } from "../../shared/texts/lookup";
import { call } from "../core";
import { describeScaffold } from "../screens/home/describe-scaffold";
import { Button } from "../widgets/button";
import { SettingRow } from "./setting-row";

/** Puts back what is missing of the assistant's instructions in the open project. */
export function InstructionsLine({ project }: { project: KorvelProject | null }) {
  const refresh = useMutation({
    mutationFn: (projectId: string) => call(scaffoldEnsureChannel, { projectId }),
  });

  function outcome({ name }: KorvelProject): string {
    const { error, data } = refresh;
    if (error) return t("components.settings.instructions.failed", { error: error.message });
    if (data) return describeScaffold(data);
    return t("components.settings.instructions.line", { project: name });
  }

  return (
    <SettingRow
      icon="folder"
      title={t("components.settings.instructions.title")}
      line={project ? outcome(project) : t("components.settings.instructions.noProject")}
      actions={
        project && (
          <Button
            size="small"
            icon="again"
            ariaLabel={t("components.settings.instructions.refreshLabel")}
            disabled={refresh.isPending}
            onClick={() => refresh.mutate(project.id)}
          >
            {refresh.isPending
              ? t("components.common.checking")
              : t("components.settings.instructions.refresh")}
          </Button>
        )
      }
    />
  );
}
