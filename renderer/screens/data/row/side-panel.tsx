/*
 * Draws a titled section inside a Screen: a head with the title, an optional action and a quiet
 * close button, then the children. It keeps no state of its own, so closing is only a call of
 * onClose, and the caller has to stop drawing it.
 */
import type { ReactNode } from "react";
import { Button } from "../../../widgets/button";
import { Screen } from "../../../widgets/screen";
import styles from "./side-panel.module.css";

type Props = {
  title: string;
  closeLabel: string;
  onClose: () => void;
  /** Stands beside the title. */
  action?: ReactNode;
  children: ReactNode;
};

/** Opens beside the rows, so that they stay in sight. */
export function SidePanel({ title, closeLabel, onClose, action, children }: Props) {
  return (
    <Screen>
      <section className={styles.panel} aria-label={title}>
        <header className={styles.head}>
          <h3>{title}</h3>
          {action}
          <Button
            variant="quiet"
            size="small"
            icon="close"
            ariaLabel={closeLabel}
            title={closeLabel}
            onClick={onClose}
          />
        </header>
        {children}
      </section>
    </Screen>
  );
}
