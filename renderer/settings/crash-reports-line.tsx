import { useMutation, useQuery, useQueryClient } from "@tanstack/react-query";
import { crashReportsSetChannel } from "../../shared/contract/crash-reports";
import { t, tp } from "../../shared/texts/lookup";
import { call } from "../core";
import { applyCrashReports } from "../crash-reports";
import { crashReportsQuery } from "../queries";
import { Switch } from "../widgets/switch";
import { SettingRow } from "./setting-row";

export function CrashReportsLine() {
  const queryClient = useQueryClient();
  const { data: stored } = useQuery(crashReportsQuery);
  const change = useMutation({
    mutationFn: (on: boolean) => call(crashReportsSetChannel, { on }),
    onSuccess: (state) => {
      applyCrashReports(state.active);
      queryClient.setQueryData(crashReportsQuery.queryKey, state);
    },
  });

  return (
    <SettingRow
      icon="warn"
      title={t("components.crash.title")}
      line={change.error?.message ?? t("components.crash.line")}
      moreLabel={t("components.crash.more")}
      more={
        <>
          <p>{tp("components.crash.sent")}</p>
          <p>{t("components.crash.neverSent")}</p>
        </>
      }
      actions={
        <Switch
          label={t("components.crash.switch")}
          isOn={change.isPending ? change.variables : (stored?.on ?? true)}
          disabled={!stored || change.isPending}
          onChange={(on) => change.mutate(on)}
        />
      }
    />
  );
}
