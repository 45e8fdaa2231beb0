/*
 * Fills the data screen when there are no rows to show: the reason comes from nothingToRead, and
 * below it stands a way on. That is either finding the project's folder again or setting up a
 * database.
 */
import type { LocalDatabaseTarget } from "../../../shared/contract/local-db";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import type { Known } from "../../known-fact";
import { Button } from "../../widgets/button";
import { Icon } from "../../widgets/icon";
import { FindFolder } from "../preview/find-folder";
import { EmptyState } from "./empty-state";
import { nothingToRead } from "./local-target";
import styles from "./nothing-to-read.module.css";

type Props = {
  project: KorvelProject;
  /**
   * Decides the way on by itself, while the title and body follow detected. The caller must keep
   * the two in step, or the reason and the offer would not fit each other.
   */
  isFolderGone: boolean;
  detected: Known<LocalDatabaseTarget>;
  onSetUp: () => void;
};

/** Tells why there is no data to look at, and how some would get there. */
export function NothingToRead({ project, isFolderGone, detected, onSetUp }: Props) {
  const { title, body } = nothingToRead(detected);
  return (
    <EmptyState>
      <h3>{title}</h3>
      <p>{body}</p>
      {isFolderGone ? (
        <FindFolder project={project} />
      ) : (
        <>
          <Button onClick={onSetUp}>
            {t("screens-data.empty.setUp")}
            <Icon name="chevr" />
          </Button>
          <p className={styles.note}>{t("screens-data.empty.elsewhere")}</p>
          <p className={styles.note}>{t("screens-data.empty.ownStore")}</p>
        </>
      )}
    </EmptyState>
  );
}
