import { t } from "../../../shared/texts/lookup";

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
  return null;
}
