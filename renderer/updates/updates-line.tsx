import { useMutation, useQuery } from "@tanstack/react-query";
import { updateCheckChannel, updateInstallChannel } from "../../shared/contract/updates";
import { t } from "../../shared/texts/lookup";
import { call } from "../core";
import { updateStatusQuery } from "../queries";
import { SettingRow } from "../settings/setting-row";
import { Button } from "../widgets/button";
import { updateRow } from "./update-row";

/** What becomes of a check is told by the core's events. */
export function UpdatesLine() {
  const { data: status } = useQuery(updateStatusQuery);
  const check = useMutation({ mutationFn: () => call(updateCheckChannel, {}) });
  const install = useMutation({ mutationFn: () => call(updateInstallChannel, {}) });
  if (!status) return null;

  const { title, chip, detail } = updateRow(status);
  const { kind } = status.state;
  return (
    <SettingRow
      icon="download"
      title={title}
      chip={chip}
      line={detail}
      actions={
        kind === "ready" ? (
          <Button
            size="small"
            variant="primary"
            // Korvel may take some seconds to end.
            disabled={install.isPending || install.isSuccess}
            onClick={() => install.mutate()}
          >
            {t("components.settings.updateNow")}
          </Button>
        ) : (
          <Button
            size="small"
            disabled={kind === "dev" || check.isPending}
            onClick={() => check.mutate()}
          >
            {check.isPending
              ? t("components.common.checking")
              : t("components.settings.checkForUpdates")}
          </Button>
        )
      }
    />
  );
}
