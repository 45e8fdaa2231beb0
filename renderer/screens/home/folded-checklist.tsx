/*
 * Draws the checklist as a button that unfolds it, a dot for each step and a count, with an
 * install button when there is something to install. What is shown by dots, digits or an icon is
 * repeated in words for screen readers.
 */
import { useId } from "react";
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import { Unseen } from "../../widgets/unseen";
import { progressSummary } from "./checklist";
import styles from "./folded-checklist.module.css";
import type { HomeData } from "./use-home-data";

/**
 * Home sets hasFocus once a fold button was pressed. The pressed button vanishes with its column,
 * and without this the keyboard focus would be lost; on first display nothing takes the focus.
 */
type Props = { home: HomeData; hasFocus: boolean; onShow: () => void };

/** The checklist as a narrow strip that leaves the room to the app. */
export function FoldedChecklist({ home, hasFocus, onShow }: Props) {
  // Ties the show button to the hidden summary, as the dots and the fraction are aria-hidden. The
  // summary stays empty until the steps are counted.
  const progressId = useId();
  const installId = useId();
  const { steps, done, isCounted, total, openIndex } = home.checklist;
  // Without an install its button is left out; during one it stays, disabled and relabelled.
  const { install } = home;

  return (
    <section className={styles.strip}>
      <Button variant="quiet" autoFocus={hasFocus} ariaDescribedBy={progressId} onClick={onShow}>
        {t("screens-main.home.checklist.show")}
      </Button>
      <Unseen id={progressId}>{isCounted && progressSummary(done, total)}</Unseen>
      <div className={styles.dots} aria-hidden="true">
        {steps.map(({ key, status }, index) => (
          <span key={key} data-status={status} data-open={index === openIndex} />
        ))}
      </div>
      <span className={styles.count} data-counted={isCounted} aria-hidden="true">
        {done}/{total}
      </span>
      {install && (
        <>
          <Button
            variant="quiet"
            icon="warn"
            ariaLabel={
              install.isUnderWay
                ? t("screens-main.home.install.settingUp")
                : t("screens-main.home.install.short")
            }
            ariaDescribedBy={installId}
            disabled={install.isUnderWay}
            onClick={install.start}
          />
          <Unseen id={installId}>
            {install.isUnderWay
              ? t("screens-main.home.install.working")
              : t("screens-main.home.install.label")}
          </Unseen>
        </>
      )}
    </section>
  );
}
