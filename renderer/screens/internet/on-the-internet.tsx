/*
 * Lays out the two ways to show the app to others: the lasting places, Dev and Live, and below
 * them a temporary link. It keeps no state and reads nothing itself; what it is given is handed on
 * to the two sections, which do the work. Whether the app runs on this computer goes to both of
 * them, from the same value.
 */
import type { KorvelProject } from "../../../shared/contract/projects";
import type { ShareState } from "../../../shared/contract/share";
import { t } from "../../../shared/texts/lookup";
import { Mark } from "../../widgets/mark";
import type { HomeData } from "../home/use-home-data";
import styles from "./on-the-internet.module.css";
import { PlacesSection } from "./places-section";
import { ShareSection } from "./share-section";

type Props = {
  project: KorvelProject;
  /**
   * The places take the pattern, the missing folder, the local address and the running state from
   * here; the link takes the running state alone.
   */
  home: HomeData;
  /**
   * Held by the caller and changed through `onShareState`, so the link's state does not depend on
   * this screen staying mounted.
   */
  shareState: ShareState;
  onShareState: (state: ShareState) => void;
  onConnectRailway: () => void;
};

/** The ways in which others get to see the owner's app. */
export function OnTheInternet({
  project,
  home,
  shareState,
  onShareState,
  onConnectRailway,
}: Props) {
  return (
    <div className={styles.internet}>
      <div className={styles.screen}>
        <section className={styles.part}>
          <header className={styles.intro}>
            <h2>{t("screens-main.oti.title")}</h2>
            <p className={styles.road}>{t("screens-main.oti.leftToRight")}</p>
            <Mark
              label={t("screens-main.internet.deployingMark.label")}
              says={t("screens-main.internet.deployingMark.says")}
            />
          </header>
          <PlacesSection
            project={project}
            pattern={home.pattern}
            isFolderGone={home.isFolderGone}
            localOpenAddress={home.openAddress}
            localRunning={home.localRunning}
            onConnectRailway={onConnectRailway}
          />
        </section>
        <section className={styles.part}>
          <header className={styles.intro}>
            <h2>{t("screens-main.internet.aTemporaryLink")}</h2>
            <Mark
              label={t("screens-main.internet.temporaryMark.label")}
              says={t("screens-main.internet.temporaryMark.says")}
            />
          </header>
          <ShareSection
            projectId={project.id}
            state={shareState}
            onState={onShareState}
            running={home.localRunning}
          />
        </section>
      </div>
    </div>
  );
}
