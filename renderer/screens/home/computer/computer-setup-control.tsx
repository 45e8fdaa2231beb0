/*
 * Draws the progress bar, the buttons and the technical line of a setup card, and hands the action
 * of a pressed button to press. It keeps no state: what is shown, and whether buttons are
 * disabled, comes from the card.
 */
import { t } from "../../../../shared/texts/lookup";
import { Button } from "../../../widgets/button";
import styles from "./computer-setup-control.module.css";
import type { ComputerSetup } from "./use-computer-setup";

/** What can be pressed about this computer, and how far a download has come. */
export function ComputerSetupControl({ card, press }: ComputerSetup) {
  const { button, secondary, busy, progressPercent, technical } = card;

  // Progress is compared with null so that 0 percent still shows a bar. The secondary button sits
  // inside the first one's block, so it does not appear without a primary button.
  return (
    <>
      {progressPercent !== null && (
        <progress
          className={styles.progress}
          aria-label={t("home.setup.working")}
          value={progressPercent}
          max={100}
        />
      )}
      {button && (
        <div className={styles.buttons}>
          <Button
            size="small"
            variant="primary"
            disabled={busy}
            onClick={() => press(button.action)}
          >
            {button.label}
          </Button>
          {secondary && (
            <Button size="small" disabled={busy} onClick={() => press(secondary.action)}>
              {secondary.label}
            </Button>
          )}
        </div>
      )}
      {technical && <p className={styles.technical}>{technical}</p>}
    </>
  );
}
