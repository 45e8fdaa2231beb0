import { useQuery } from "@tanstack/react-query";
import { useId, useState } from "react";
import type { ProviderId } from "../../shared/contract/accounts";
import type { KorvelProject } from "../../shared/contract/projects";
import { t } from "../../shared/texts/lookup";
import { projectsQuery, vaultStatusQuery } from "../queries";
import { StoreRecovery } from "../root/store-recovery";
import { focusInDialogs } from "../widgets/auto-focus";
import { Button } from "../widgets/button";
import { Icon } from "../widgets/icon";
import { Modal } from "../widgets/modal";
import { moveInTabs } from "../widgets/move-in-tabs";
import { AppearanceSection, type Theme } from "./appearance-section";
import { ComputerSection } from "./computer-section";
import { ConnectionsSection } from "./connections-section";
import styles from "./settings-dialog.module.css";

type Props = {
  project: KorvelProject | null;
  theme: Theme;
  onClose: () => void;
  onReconnect: (provider: ProviderId) => void;
};

/** What the owner changes here holds at once, so nothing asks to be saved. */
export function SettingsDialog({ project, theme, onClose, onReconnect }: Props) {
  // Either may have become unreadable since, and this is where its owner is sent then.
  const vault = useQuery({
    ...vaultStatusQuery(project?.id ?? null),
    refetchOnMount: "always",
  });
  const projects = useQuery({ ...projectsQuery, refetchOnMount: "always" });
  const [shown, show] = useState("appearance");
  const id = useId();

  if (vault.error) {
    return <StoreRecovery key="vault" store="vault" failure={vault.error} onClose={onClose} />;
  }
  if (projects.error) {
    return (
      <StoreRecovery key="projects" store="projects" failure={projects.error} onClose={onClose} />
    );
  }

  const settingsSections = [
    {
      key: "appearance",
      icon: "sun",
      label: t("components.settings.section.appearance"),
      content: <AppearanceSection {...theme} />,
    },
    {
      key: "computer",
      icon: "monitor",
      label: t("components.settings.section.computer"),
      content: <ComputerSection project={project} />,
    },
    {
      key: "connections",
      icon: "plug",
      label: t("components.settings.section.connections"),
      content: <ConnectionsSection project={project} onReconnect={onReconnect} />,
    },
  ] as const;

  return (
    <Modal labelledBy={id} onEscape={onClose} className={styles.settings}>
      <div className={styles.side}>
        <h2 id={id}>{t("components.common.settings")}</h2>
        <div
          role="tablist"
          aria-orientation="vertical"
          aria-label={t("components.settings.sectionsLabel")}
          className={styles.tabs}
          onKeyDown={moveInTabs}
        >
          {settingsSections.map(({ key, icon, label }, index) => (
            <button
              key={key}
              ref={index === 0 ? focusInDialogs : undefined}
              id={`${id}-${key}`}
              type="button"
              role="tab"
              aria-selected={key === shown}
              tabIndex={key === shown ? 0 : -1}
              className={styles.tab}
              onClick={() => show(key)}
            >
              <Icon name={icon} />
              {label}
            </button>
          ))}
        </div>
      </div>
      <div className={styles.main}>
        {/* One that is not shown keeps what it has told. */}
        {settingsSections.map(({ key, label, content }) => (
          <section
            key={key}
            role="tabpanel"
            aria-labelledby={`${id}-${key}`}
            className={styles.section}
            hidden={key !== shown}
          >
            <h3>{label}</h3>
            {content}
          </section>
        ))}
        <div className={styles.foot}>
          <Button onClick={onClose}>{t("components.settings.done")}</Button>
        </div>
      </div>
    </Modal>
  );
}
