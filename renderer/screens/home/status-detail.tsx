/*
 * Gives each status line a paragraph, in the order received, with its links after the words as
 * buttons. It keeps no state: a press goes straight to the callback that came with the link.
 */
import { Fragment } from "react";
import { textGap } from "../../../shared/texts/lookup";
import { Icon } from "../../widgets/icon";
import { LinkButton } from "../../widgets/link-button";
import styles from "./status-detail.module.css";
import type { StatusLine } from "./status-lines";

/**
 * isFailure is checked before isAnswer for the class, so a failed answer looks like a failure yet
 * is still announced as an alert.
 */
export function StatusDetail({ lines }: { lines: StatusLine[] }) {
  return (
    <div className={styles.lines}>
      {lines.map(({ key, words, isAnswer, isFailure, links = [] }) => (
        <p
          key={key}
          role={isAnswer ? "alert" : undefined}
          className={isFailure ? styles.failure : isAnswer ? styles.answer : styles.line}
        >
          {words}
          {links.map(({ label, name, icon, press }) => (
            <Fragment key={label}>
              {textGap()}
              <LinkButton ariaLabel={name} onClick={press}>
                {label}
                {icon && <Icon name={icon} size={13} />}
              </LinkButton>
            </Fragment>
          ))}
        </p>
      ))}
    </div>
  );
}
