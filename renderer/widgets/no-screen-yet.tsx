import type { ReactNode } from "react";
import { t } from "../../shared/texts/lookup";
import { Icon } from "./icon";
import type { IconName } from "./icon-paths";
import styles from "./no-screen-yet.module.css";

/** Stands where a part of the window is still to come. */
export function NoScreenYet({ icon, children }: { icon: IconName; children?: ReactNode }) {
  return (
    <div className={styles.place}>
      <span className={styles.picture}>
        <Icon name={icon} size={22} />
      </span>
      <p>{t("components.app.noScreenYet")}</p>
      {children}
    </div>
  );
}
