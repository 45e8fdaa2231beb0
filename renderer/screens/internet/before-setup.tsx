import { useQuery } from "@tanstack/react-query";
import type { ReactNode } from "react";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { useReadKeysAgain } from "../../accounts/use-read-keys-again";
import { railwaySetupStatusQuery, vaultStatusQuery } from "../../queries";
import { Button } from "../../widgets/button";
import { ConnectRailway } from "./connect-railway";
import styles from "./places-section.module.css";
import { setupStatusNotice } from "./setup-words";

type Props = {
  project: KorvelProject;
  hasKey: boolean;
  /** It is not known yet how the app stands to the Korvel pattern. */
  isAppUnchecked: boolean;
  onConnectRailway: () => void;
  /** The button that begins the setup, where it can begin. */
  children: ReactNode;
};

/** What stands between the owner and their Dev and Live, while neither is made. */
export function BeforeSetup(props: Props) {
  const { project, hasKey, isAppUnchecked, onConnectRailway, children } = props;
  const { data, error, isFetching } = useQuery(railwaySetupStatusQuery(project.id));
  const { error: accountsError } = useQuery(vaultStatusQuery(project.id));
  const readAgain = useReadKeysAgain(project.id);

  if (error && !isFetching) {
    return (
      <>
        <p role="alert" className={styles.trouble}>
          {/* The settings tell more of it, and offer what can be done. */}
          {accountsError ? t("components.recovery.vaultTitle") : error.message}
        </p>
        <Button onClick={() => readAgain.mutate()}>{t("screens-main.oti.tryAgain")}</Button>
      </>
    );
  }
  // What was known before a key was connected is no news of it.
  const isOutdated = data?.state === "not-connected" && hasKey && isFetching;
  if (!data || isOutdated) {
    return <p className={styles.checking}>{t("screens-main.oti.checkingConnected")}</p>;
  }
  const why = setupStatusNotice(data);
  if (why !== null) {
    const canConnect = data.state === "not-connected";
    return (
      <>
        <p className={canConnect ? styles.sentence : styles.long}>{why}</p>
        <ConnectRailway onConnect={onConnectRailway} whyOff={canConnect ? undefined : why} />
      </>
    );
  }
  return (
    <>
      <p className={styles.sentence}>
        {project.railwaySetupStarted
          ? t("screens-main.oti.connectedHalfMade")
          : t("screens-main.oti.connectedNothingMade")}
      </p>
      {isAppUnchecked && <p className={styles.checking}>{t("screens-main.oti.checkingReady")}</p>}
      {children}
    </>
  );
}
