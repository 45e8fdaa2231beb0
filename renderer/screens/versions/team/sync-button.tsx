import { listNames, t } from "../../../../shared/texts/lookup";
import { Button } from "../../../widgets/button";
import { Icon } from "../../../widgets/icon";
import styles from "./sync-button.module.css";

type Props = {
  /** Versions to send, and to bring in. */
  up: number;
  down: number;
  isSyncing: boolean;
  disabled: boolean;
  /** Why there is nobody to sync with. */
  why: string | null;
  onSync: () => void;
};

export function SyncButton({ up, down, isSyncing, disabled, why, onSync }: Props) {
  const counts = [
    up > 0 && t("screens-more.sync.toSend", { count: up }),
    down > 0 && t("screens-more.sync.toBringIn", { count: down }),
  ].filter((words) => words !== false);
  const label = isSyncing ? t("screens-more.sync.syncing") : t("screens-more.sync.label");
  return (
    <Button
      size="small"
      disabled={disabled || isSyncing || why !== null}
      title={why ?? undefined}
      ariaLabel={
        counts.length > 0
          ? t("screens-more.sync.labelCounts", { counts: listNames(counts) })
          : t("screens-more.sync.label")
      }
      onClick={onSync}
    >
      <Icon name="sync" isTurning={isSyncing} />
      {label}
      {up > 0 && (
        <span className={styles.up}>
          <Icon name="up" size={12} />
          {up}
        </span>
      )}
      {down > 0 && (
        <span className={styles.down}>
          <Icon name="down" size={12} />
          {down}
        </span>
      )}
    </Button>
  );
}
