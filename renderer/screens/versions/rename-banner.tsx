/*
 * Shows a banner about renaming the main line, and runs the rename when its button is pressed.
 * Only "offer" brings the button; the other value of `rename` gets an explanation alone. A failure
 * is shown inside the banner.
 */
import { type HistoryLine, historyRenameToMainChannel } from "../../../shared/contract/history";
import { t } from "../../../shared/texts/lookup";
import { call } from "../../core";
import { useOneAtATime } from "../../use-one-at-a-time";
import { Button } from "../../widgets/button";
import { Failure } from "../../widgets/failure";
import { Icon } from "../../widgets/icon";
import styles from "./rename-banner.module.css";

type Props = {
  projectId: string;
  rename: NonNullable<HistoryLine["rename"]>;
  /** Resolves when the screen shows the new name. */
  onRenamed: () => Promise<void>;
};

/** Offers to give the main line the name that Korvel uses. */
export function RenameBanner({ projectId, rename, onRenamed }: Props) {
  // The project is part of the key, which keeps the renames of two projects apart.
  const { start, isPending, failure } = useOneAtATime(["rename-to-main", projectId], async () => {
    await call(historyRenameToMainChannel, { projectId });
    // Part of the same action, so that it isn't over before the screen shows the new name. If the
    // call fails, this step is not reached.
    await onRenamed();
  });

  return (
    <div className={styles.banner}>
      <Icon name="branch" className={styles.icon} />
      <p>
        {rename === "offer"
          ? t("screens-more.line.renameOffer")
          : t("screens-more.line.renameHasRemote")}
      </p>
      {rename === "offer" && (
        <Button variant="primary" size="small" disabled={isPending} onClick={start}>
          {t("screens-more.versions.rename")}
        </Button>
      )}
      {failure && (
        <div className={styles.failure}>
          <Failure>{failure}</Failure>
        </div>
      )}
    </div>
  );
}
