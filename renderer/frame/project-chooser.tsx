import type { KorvelProject } from "../../shared/contract/projects";
import { t } from "../../shared/texts/lookup";
import { Icon } from "../widgets/icon";
import { Select } from "../widgets/select";
import styles from "./project-chooser.module.css";

type Props = {
  projects: KorvelProject[];
  activeId: string | null;
  onSelect: (projectId: string) => void;
  /** In pixels, whatever the name: what it gives way to, and what it has where there is room. */
  width: [least: number, usual: number];
  hasPicture?: boolean;
};

export function ProjectChooser({
  projects,
  activeId,
  onSelect,
  width: [minWidth, width],
  hasPicture = false,
}: Props) {
  return (
    <div className={styles.chooser} style={{ minWidth, width }}>
      {hasPicture && <Icon name="folder" />}
      <Select
        ariaLabel={t("components.top.projectChooser")}
        choices={projects.map((project) => ({
          value: project.id,
          label: nameAmong(projects, project),
        }))}
        value={activeId ?? ""}
        onChange={onSelect}
      />
    </div>
  );
}

/** Projects of the same name are told apart by their folders. */
function nameAmong(projects: KorvelProject[], { name, localPath }: KorvelProject): string {
  const isTheOnlyOne = projects.filter((other) => other.name === name).length === 1;
  return isTheOnlyOne ? name : `${name} — ${localPath}`;
}
