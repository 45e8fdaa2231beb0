import { useState } from "react";
import type { KorvelProject } from "../../../shared/contract/projects";
import type { ShareState } from "../../../shared/contract/share";
import { Preview } from "../preview/preview";
import { ChecklistColumn } from "./checklist-column";
import { readCollapsed, writeCollapsed } from "./checklist-fold";
import { FoldedChecklist } from "./folded-checklist";
import styles from "./home.module.css";
import type { HomeData } from "./use-home-data";

type Props = { project: KorvelProject; home: HomeData; shareState: ShareState };

/** Where the owner's app stands and what comes next, beside the app itself. */
export function Home({ project, home, shareState }: Props) {
  const [isFolded, setFolded] = useState(() => readCollapsed(project.id));
  // The pressed button is gone then, and the one that takes its place takes the focus too.
  const [isPressed, setPressed] = useState(false);

  function fold(next: boolean) {
    setFolded(next);
    setPressed(true);
    writeCollapsed(project.id, next);
  }

  return (
    <div className={styles.home}>
      <div className={styles.parts} data-folded={isFolded}>
        {isFolded ? (
          <FoldedChecklist home={home} hasFocus={isPressed} onShow={() => fold(false)} />
        ) : (
          <ChecklistColumn
            project={project}
            home={home}
            hasFocus={isPressed}
            onHide={() => fold(true)}
          />
        )}
        <Preview project={project} isShared={shareState.state === "live"} {...home.preview} />
      </div>
    </div>
  );
}
