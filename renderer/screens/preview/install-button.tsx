import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";

/** Getting the packages that an app lacks. */
export type Install = { isUnderWay: boolean; start: () => void };

export function InstallButton({ isUnderWay, start }: Install) {
  return (
    <Button variant="primary" disabled={isUnderWay} onClick={start}>
      {isUnderWay ? t("screens-main.home.install.settingUp") : t("screens-main.home.install.label")}
    </Button>
  );
}
