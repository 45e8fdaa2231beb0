import { type ReactNode, useId } from "react";
import styles from "./dialog.module.css";
import { Failure } from "./failure";
import { Modal } from "./modal";

type Props = {
  title: string;
  onEscape?: () => void;
  children: ReactNode;
  /** Stays in sight, as the foot does, when the rest has to scroll. */
  failure?: string | null;
  /** The buttons. */
  foot: ReactNode;
};

export function Dialog({ title, onEscape, children, failure, foot }: Props) {
  const titleId = useId();
  return (
    <Modal labelledBy={titleId} onEscape={onEscape}>
      <div className={styles.body}>
        <h2 id={titleId} className={styles.title}>
          {title}
        </h2>
        {children}
      </div>
      <div className={styles.foot}>
        {failure && (
          <div className={styles.failure}>
            <Failure>{failure}</Failure>
          </div>
        )}
        {foot}
      </div>
    </Modal>
  );
}
