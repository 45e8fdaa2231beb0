import type { ReactNode } from "react";
import { ACTION_ICONS, type ActionKey, type HeaderActions } from "../screens/home/app-actions";
import { Button } from "../widgets/button";
import styles from "./project-header.module.css";

type Props = {
  name: string;
  status: ReactNode;
  statusDetail: ReactNode;
  actions: HeaderActions;
  onAction: (action: ActionKey) => void;
  primaryBlocked?: boolean;
};

export function ProjectHeader({
  name,
  status,
  statusDetail,
  actions: { primary, secondary },
  onAction,
  primaryBlocked = false,
}: Props) {
  return (
    <div className={styles.header}>
      <div className={styles.top}>
        <div className={styles.project}>
          <h1 className={styles.name} dir="auto">
            {name}
          </h1>
          {status}
        </div>
        <div className={styles.actions}>
          {secondary.map(({ action, label }) => (
            <Button key={action} icon={ACTION_ICONS[action]} onClick={() => onAction(action)}>
              {label}
            </Button>
          ))}
          {primary && (
            <Button
              variant="primary"
              icon={ACTION_ICONS[primary.action]}
              blocked={primaryBlocked}
              onClick={() => onAction(primary.action)}
            >
              {primary.label}
            </Button>
          )}
        </div>
      </div>
      {statusDetail}
    </div>
  );
}
