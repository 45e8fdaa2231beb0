import { type ReactElement, type ReactNode, useState } from "react";
import { t } from "../../shared/texts/lookup";
import { Icon } from "../widgets/icon";
import type { IconName } from "../widgets/icon-paths";
import { MoreButton } from "../widgets/more-button";
import styles from "./setting-row.module.css";

/** A word on how something stands: fine, under way or ready, waiting for the owner, nothing to do. */
export type Chip = { word: string; tone: "good" | "accent" | "attn" | "muted" };

type Props = {
  /** A picture of the icon set, or a drawing of its own. */
  icon: IconName | ReactElement;
  title: string;
  chip?: Chip | null;
  line?: string | null;
  actions?: ReactNode;
  /** What the owner can unfold. */
  more?: ReactNode;
  moreLabel?: string;
};

export function SettingRow({ icon, title, chip, line, actions, more, moreLabel }: Props) {
  const [isUnfolded, setUnfolded] = useState(false);
  return (
    <div className={styles.row}>
      <div className={styles.face}>
        <span className={styles.picture}>
          {typeof icon === "string" ? <Icon name={icon} size={17} /> : icon}
        </span>
        <div className={styles.words}>
          <h4 className={styles.title}>
            {title}
            {chip && <span className={`${styles.chip} ${styles[chip.tone]}`}>{chip.word}</span>}
            {more && (
              <MoreButton
                label={moreLabel ?? t("components.settingRow.more")}
                isUnfolded={isUnfolded}
                onToggle={() => setUnfolded(!isUnfolded)}
              />
            )}
          </h4>
          {line && <p>{line}</p>}
        </div>
        {actions && <div className={styles.actions}>{actions}</div>}
      </div>
      {isUnfolded && <div className={styles.more}>{more}</div>}
    </div>
  );
}
