import type { KorvelProject } from "../../shared/contract/projects";
import { siteUrl } from "../../shared/texts/languages";
import { getLanguage, t } from "../../shared/texts/lookup";
import { openExternal } from "../open-external";
import { UpdatesLine } from "../updates/updates-line";
import { Button } from "../widgets/button";
import { CrashReportsLine } from "./crash-reports-line";
import { InstructionsLine } from "./instructions-line";
import { SettingRow } from "./setting-row";

export function ComputerSection({ project }: { project: KorvelProject | null }) {
  return (
    <>
      <UpdatesLine />
      <CrashReportsLine />
      <SettingRow
        icon="globe"
        title={t("menu.help.website")}
        line={t("components.settings.website.line")}
        actions={
          <Button size="small" onClick={() => openExternal(siteUrl("/", getLanguage()))}>
            {t("components.settings.website.open")}
          </Button>
        }
      />
      <InstructionsLine project={project} />
    </>
  );
}
