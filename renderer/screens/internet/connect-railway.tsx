/*
 * Shows one button that begins connecting Railway. Passing `whyOff` disables it and becomes its
 * tooltip, so even an empty string turns it off.
 */
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import { Screen } from "../../widgets/screen";

type Props = { onConnect: () => void; whyOff?: string };

/** The way to a key for Railway. */
export function ConnectRailway({ onConnect, whyOff }: Props) {
  return (
    <Screen>
      <Button variant="primary" disabled={whyOff !== undefined} title={whyOff} onClick={onConnect}>
        {t("screens-main.oti.connect")}
      </Button>
    </Screen>
  );
}
