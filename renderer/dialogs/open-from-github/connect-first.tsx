/*
 * Stands in for the list of apps while GitHub is not connected; its one button hands over to
 * `onConnect` and takes the focus.
 */
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import styles from "./open-from-github.module.css";

export function ConnectFirst({ onConnect }: { onConnect: () => void }) {
  return (
    <div className={styles.connect}>
      <strong>{t("components.github.connectFirst")}</strong>
      <p className={styles.aside}>{t("components.github.connectWhy")}</p>
      <Button variant="primary" size="small" icon="plug" autoFocus onClick={onConnect}>
        {t("components.github.connect")}
      </Button>
    </div>
  );
}
