/*
 * Lays out the full top bar: fold button, logo, project chooser, the button to add a project and,
 * behind a spacer, the settings. It holds no state and passes each action straight on to the
 * callbacks in `RowData`.
 */
import type { ReactNode } from "react";
import type { KorvelProject } from "../../shared/contract/projects";
import { t } from "../../shared/texts/lookup";
import { Button } from "../widgets/button";
import { Logo } from "../widgets/logo";
import { ProjectChooser } from "./project-chooser";
import { TitleBar } from "./title-bar";
import styles from "./top-bar.module.css";

export type RowData = {
  /**
   * An empty list leaves the chooser out, while adding a project stays possible.
   */
  projects: KorvelProject[];
  activeId: string | null;
  onSelect: (projectId: string) => void;
  onAdd: () => void;
  onOpenSettings: () => void;
  /**
   * Handed in ready-made and placed first, so this row needs to know nothing about folding.
   */
  foldButton?: ReactNode;
};

export function FullRow(row: RowData) {
  return (
    <TitleBar>
      {row.foldButton}
      <Logo />
      <span className={styles.divider} />
      {row.projects.length > 0 && (
        <ProjectChooser
          projects={row.projects}
          activeId={row.activeId}
          onSelect={row.onSelect}
          width={[0, 240]}
          hasPicture
        />
      )}
      <Button
        variant="quiet"
        icon="plus"
        ariaLabel={t("components.common.addProject")}
        title={t("components.common.addProject")}
        onClick={row.onAdd}
      >
        <span className={styles.addProject}>{t("components.common.addProject")}</span>
      </Button>
      <span className={styles.spacer} />
      <Button variant="quiet" icon="gear" onClick={row.onOpenSettings}>
        {t("components.common.settings")}
      </Button>
    </TitleBar>
  );
}
