import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { CalmPanel } from "./calm-panel";
import { FindFolder } from "./find-folder";
import styles from "./preview.module.css";
import { problemPanel } from "./preview-words";

/** Stands in the place of what lies in a project's folder, while that cannot be found. */
export function FolderGone({ project }: { project: KorvelProject }) {
  const panel = problemPanel(t("main.scaffold.folderGone", { folder: project.localPath }));
  const heading = t("screens-data.empty.title.folderUnavailable");
  return (
    <div className={styles.whole}>
      <CalmPanel panel={{ ...panel, heading }}>
        <FindFolder project={project} />
      </CalmPanel>
    </div>
  );
}
