import { PROVIDER_LABEL } from "../../../shared/contract/accounts";
import { t } from "../../../shared/texts/lookup";

const label = PROVIDER_LABEL.railway;

/** A sentence for what Railway and its tool are known to say; null for anything else. */
export function translateRailwayDetail(said: string): string | null {
  if (/experimental-strip-types|failed to evaluate IaC file/i.test(said)) {
    return t("screens-main.setup.plainly.oldNode");
  }
  if (/railway typescript sdk is not installed/i.test(said)) {
    return t("screens-main.setup.plainly.noPackage");
  }
  if (/project_not_found|railway link/i.test(said)) {
    return t("screens-main.setup.plainly.wrongKey");
  }
  if (/unauthorized|railway login/i.test(said)) return t("main.provider.hint.401", { label });
  if (/error sending request/i.test(said)) return t("main.provider.unreachable", { label });
  return null;
}
