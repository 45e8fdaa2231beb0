import { useState } from "react";
import type { KorvelProject } from "../../../shared/contract/projects";
import { Preview } from "../preview/preview";
import { ChecklistColumn } from "./checklist-column";
import { readCollapsed, writeCollapsed } from "./checklist-fold";
import { FoldedChecklist } from "./folded-checklist";
import styles from "./home.module.css";
import type { HomeData } from "./use-home-data";

type Props = {
  project: KorvelProject;
  data: HomeData;
  /** Something lies over the screen. */
  covered: boolean;
};

/** Where the owner's app stands and what comes next, beside the app itself. */
export function Home({ project, data, covered }: Props) {
  const [isFolded, setFolded] = useState(() => readCollapsed(project.id));

  function fold(next: boolean) {
    setFolded(next);
    writeCollapsed(project.id, next);
  }

  return (
    <div className={styles.home}>
      <div className={styles.parts} data-folded={isFolded}>
        {isFolded ? (
          <FoldedChecklist data={data} onShow={() => fold(false)} />
        ) : (
          <ChecklistColumn project={project} data={data} onHide={() => fold(true)} />
        )}
        <Preview project={project} {...data.preview} covered={covered} />
      </div>
    </div>
  );
}
