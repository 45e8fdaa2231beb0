import { t } from "../../../shared/texts/lookup";

/** The label of every button that has the assistant mend a failure. */
export function fixLabel(isAssistantRunning: boolean): string {
  return isAssistantRunning ? t("screens-more.team.fix.ask") : t("screens-more.team.fix.start");
}
