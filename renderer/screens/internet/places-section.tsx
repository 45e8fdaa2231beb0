import { useQuery } from "@tanstack/react-query";
import type { PatternReport } from "../../../shared/contract/pattern";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { useReadKeysAgain } from "../../accounts/use-read-keys-again";
import {
  railwayRecordedProjectQuery,
  railwaySetupStatusQuery,
  vaultStatusQuery,
} from "../../queries";
import { Button } from "../../widgets/button";
import { Screen } from "../../widgets/screen";
import type { Known } from "../home/known";
import { PatternPanel } from "../pattern/pattern-panel";
import { PlaceCards } from "./place-cards";
import styles from "./places-section.module.css";
import { placesView } from "./places-view";
import { SetupBox } from "./setup-box";
import { projectGone, whyNoSetup } from "./setup-words";
import { useSetupFlow } from "./use-setup-flow";

type Props = {
  project: KorvelProject;
  /** How the app stands to the Korvel pattern, or why that is not known. */
  pattern: PatternReport | Error | null;
  /** Where the app answers on this computer, and whether it runs. */
  openAddress: string | null;
  localRunning: Known<boolean>;
  onConnectRailway: () => void;
};

/** Dev and Live, and the way to them. */
export function PlacesSection(props: Props) {
  const { project, pattern, openAddress, localRunning, onConnectRailway } = props;
  const { id } = project;
  const isSetUp = project.railwayProject != null;
  const { data: accounts = [], error: accountsError } = useQuery(vaultStatusQuery(id));
  // The list is empty when it cannot be read.
  const hasKey = accounts.find(({ provider }) => provider === "railway")?.connected ?? true;
  const status = useQuery({ ...railwaySetupStatusQuery(id), enabled: !isSetUp });
  const recorded = useQuery({ ...railwayRecordedProjectQuery(id), enabled: isSetUp && hasKey });
  // The keys may still have to be unlocked.
  const readAgain = useReadKeysAgain(id);
  const setup = useSetupFlow(id);
  const shown = placesView({ isSetUp, hasKey, recorded });

  const isFollowing = pattern instanceof Error || pattern?.follows;
  const setUp = (label: string) =>
    isFollowing && (
      <Button variant="primary" onClick={setup.begin}>
        {label}
      </Button>
    );
  const connect = (whyOff?: string) => (
    <Screen>
      <Button
        variant="primary"
        disabled={whyOff !== undefined}
        title={whyOff}
        onClick={onConnectRailway}
      >
        {t("screens-main.oti.connect")}
      </Button>
    </Screen>
  );

  function words() {
    switch (shown.view) {
      case "connect-again":
        return (
          <>
            <p className={styles.sentence}>{t("screens-main.setup.placesRemain")}</p>
            {connect()}
          </>
        );
      case "checking":
        return <p className={styles.checking}>{t("screens-main.oti.checkingPlaces")}</p>;
      case "unreachable":
        return (
          <>
            <p className={styles.long}>{projectGone(shown.status)}</p>
            <p className={styles.aside}>{t("screens-main.setup.againExplainer")}</p>
            {setUp(t("screens-main.oti.setUpAgain"))}
          </>
        );
      case "places":
        return null;
      case "set-up":
        return setUpWords();
    }
  }

  function setUpWords() {
    if (status.error && !status.isFetching) {
      return (
        <>
          <p role="alert" className={styles.trouble}>
            {/* The settings tell more of it, and offer what can be done. */}
            {accountsError ? t("components.recovery.vaultTitle") : status.error.message}
          </p>
          <Button onClick={() => readAgain.mutate()}>{t("screens-main.oti.tryAgain")}</Button>
        </>
      );
    }
    // What was known before a key was connected is no news of it.
    const isOutdated = status.data?.state === "not-connected" && hasKey && status.isFetching;
    if (!status.data || isOutdated) {
      return <p className={styles.checking}>{t("screens-main.oti.checkingConnected")}</p>;
    }
    const why = whyNoSetup(status.data);
    if (why !== null) {
      const canConnect = status.data.state === "not-connected";
      return (
        <>
          <p className={canConnect ? styles.sentence : styles.long}>{why}</p>
          {connect(canConnect ? undefined : why)}
        </>
      );
    }
    return (
      <>
        <p className={styles.sentence}>{t("screens-main.oti.connectedNothingMade")}</p>
        {pattern === null && (
          <p className={styles.checking}>{t("screens-main.oti.checkingReady")}</p>
        )}
        {setUp(t("screens-main.oti.setUp"))}
      </>
    );
  }

  const needsPattern = !["connect-again", "checking"].includes(shown.view);
  return (
    <>
      {(shown.view !== "places" || setup.flow) && (
        <Screen>
          <SetupBox
            projectId={id}
            setup={setup}
            isMade={shown.view === "connect-again"}
            connect={hasKey ? null : connect()}
          >
            {words()}
          </SetupBox>
        </Screen>
      )}
      {shown.view === "places" && (
        <PlaceCards
          project={project}
          openAddress={openAddress}
          localRunning={localRunning}
          onSetUpAgain={setup.flow ? null : setup.begin}
          onReadAgain={() => readAgain.mutate()}
        />
      )}
      {needsPattern && pattern && !(pattern instanceof Error) && !pattern.follows && (
        <section className={styles.pattern}>
          <h3>{t("screens-main.pattern.heading")}</h3>
          <PatternPanel project={project} report={pattern} />
        </section>
      )}
    </>
  );
}
