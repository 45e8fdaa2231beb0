import type { ReactNode } from "react";
import { returnFocus } from "../../widgets/auto-focus";
import { LinkButton } from "../../widgets/link-button";
import styles from "./notice.module.css";

type Props = {
  role: "alert" | "status";
  dismissLabel: string;
  onDismiss: () => void;
  children: ReactNode;
};

/** Something that did not work, in sight until the owner has read it. */
export function Notice({ role, dismissLabel, onDismiss, children }: Props) {
  return (
    <div ref={returnFocus} role={role} className={`${styles.notice} ${styles[role]}`}>
      <p>{children}</p>
      <LinkButton onClick={onDismiss}>{dismissLabel}</LinkButton>
    </div>
  );
}
