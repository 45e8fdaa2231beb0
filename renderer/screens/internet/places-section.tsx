/*
 * Draws the part of the screen about Dev and Live, from before they exist up to their cards. The
 * vault status and the recorded Railway project go into whatToShow, and the view that comes back
 * decides between a box with words and the place cards. A setup under way keeps the box on screen
 * whatever the view, so box and cards can stand together. Whether setting up is offered, and
 * whether the pattern panel follows below, depends on the pattern report.
 */
import { useQuery } from "@tanstack/react-query";
import type { PatternReport } from "../../../shared/contract/pattern";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import type { Known } from "../../known-fact";
import { railwayRecordedProjectQuery, vaultStatusQuery } from "../../queries";
import { Button } from "../../widgets/button";
import { Screen } from "../../widgets/screen";
import { useKeptHeight } from "../../widgets/use-kept-height";
import { PatternPanel } from "../pattern/pattern-panel";
import { FindFolder } from "../preview/find-folder";
import { BeforeSetup } from "./before-setup";
import { ConnectRailway } from "./connect-railway";
import { PlaceCards } from "./place-cards";
import styles from "./places-section.module.css";
import { SetupBox } from "./setup-box";
import { describeProjectUnreachable } from "./setup-words";
import { useSetupFlow } from "./use-setup-flow";
import { whatToShow } from "./what-to-show";

type Props = {
  project: KorvelProject;
  /** How the app stands to the Korvel pattern, or why that is not known. */
  pattern: PatternReport | Error | null;
  isFolderGone: boolean;
  /** Where the app answers on this computer, and whether it runs. */
  localOpenAddress: string | null;
  localRunning: Known<boolean>;
  onConnectRailway: () => void;
};

/** Dev and Live, and the way to them. */
export function PlacesSection(props: Props) {
  const { project, pattern, isFolderGone, localOpenAddress, localRunning, onConnectRailway } =
    props;
  const { id } = project;
  // The loose comparison takes undefined as well as null for a project that has no Railway project
  // yet.
  const isSetUp = project.railwayProject != null;
  const { data: accounts = [] } = useQuery(vaultStatusQuery(id));
  // The list is empty when it cannot be read.
  const hasKey = accounts.find(({ provider }) => provider === "railway")?.connected ?? true;
  // Stays idle until the project is set up and has a key. whatToShow gets both flags along with
  // it, since an idle query by itself looks like one that is still pending.
  const recorded = useQuery({ ...railwayRecordedProjectQuery(id), enabled: isSetUp && hasKey });
  // While setup.flow is set, the cards get null for onSetUpAgain, so a second setup cannot be
  // started from them.
  const setup = useSetupFlow(id);
  const shown = whatToShow({ isSetUp, hasKey, recorded });
  // The key holds the project id, so two projects do not share an entry. The second argument is
  // false while the view is still checking, when the box may hold no more than a waiting line.
  const places = useKeptHeight<HTMLDivElement>(`places.${id}`, shown.view !== "checking");

  const connect = <ConnectRailway onConnect={onConnectRailway} />;
  // An Error counts as following, so a report that could not be had does not block setup. A null
  // pattern gives undefined, which React draws as nothing, and a report with follows false hides
  // the button too.
  const isFollowing = pattern instanceof Error || pattern?.follows;
  const setUp = (label: string, variant: "primary" | "secondary" = "primary") =>
    isFollowing && (
      <Button variant={variant} onClick={setup.pressSetUp}>
        {label}
      </Button>
    );

  // Gives the box its children. SetupBox shows them just while no setup is under way, so what is
  // returned during one is not seen.
  function words() {
    switch (shown.view) {
      case "set-up":
        return isFolderGone ? (
          <>
            <p className={styles.sentence}>{t("screens-data.empty.title.folderUnavailable")}</p>
            <p className={styles.long}>
              {t("main.scaffold.folderGone", { folder: project.localPath })}
            </p>
            <FindFolder project={project} />
          </>
        ) : (
          <BeforeSetup
            project={project}
            hasKey={hasKey}
            isAppUnchecked={pattern === null}
            onConnectRailway={onConnectRailway}
          >
            {setUp(t("screens-main.oti.setUp"))}
          </BeforeSetup>
        );
      case "connect-again":
        return (
          <>
            <p className={styles.sentence}>{t("screens-main.setup.placesRemain")}</p>
            {connect}
          </>
        );
      case "checking":
        return (
          <p className={styles.checking} data-checking>
            {t("screens-main.oti.checkingPlaces")}
          </p>
        );
      case "unreachable":
        return (
          <>
            <p className={styles.long}>{describeProjectUnreachable(shown.status)}</p>
            <p className={styles.aside}>{t("screens-main.setup.againExplainer")}</p>
            {connect}
            {setUp(t("screens-main.oti.setUpAgain"), "secondary")}
          </>
        );
      // The cards stand outside the box, so there are no words for it; the box itself can still be
      // there for a flow.
      case "places":
        return null;
    }
  }

  // Advice on the pattern is held back while the places are being checked or wait for a new
  // connection. In the other views the panel still needs a real report with follows false; null
  // and Error show none.
  const needsPattern = !["connect-again", "checking"].includes(shown.view);
  return (
    <div ref={places} className={styles.places}>
      {(shown.view !== "places" || setup.flow) && (
        <Screen>
          <SetupBox
            projectId={id}
            setup={setup}
            isMade={shown.view === "connect-again"}
            connect={hasKey ? null : connect}
          >
            {words()}
          </SetupBox>
        </Screen>
      )}
      {shown.view === "places" && (
        <PlaceCards
          project={project}
          isFolderGone={isFolderGone}
          localOpenAddress={localOpenAddress}
          localRunning={localRunning}
          onSetUpAgain={setup.flow ? null : setup.pressSetUp}
        />
      )}
      {needsPattern && pattern && !(pattern instanceof Error) && !pattern.follows && (
        <section className={styles.pattern}>
          <h3>{t("screens-main.pattern.heading")}</h3>
          <PatternPanel project={project} report={pattern} />
        </section>
      )}
    </div>
  );
}
