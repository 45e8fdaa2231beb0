import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { vaultResetChannel, vaultStatusChannel } from "../../shared/contract/accounts";
import { projectsResetChannel } from "../../shared/contract/projects";
import { t } from "../../shared/texts/lookup";
import { call } from "../core";
import { projectsRecovery, vaultRecovery } from "../dialogs/recovery-panel";
import { useTheme } from "../theme/use-theme";
import styles from "./app.module.css";
import { StoreRecovery } from "./store-recovery";
import { useHeaderSize } from "./use-header-size";
import { useProjectList } from "./use-project-list";
import { Workspace } from "./workspace";

/** Lets the owner in once the saved connections and the project list can be read. */
export function App() {
  useTheme();
  // Known by the time a project shows, whose top is then drawn once.
  useHeaderSize();
  const vault = useQuery({
    queryKey: ["vault-status", null],
    queryFn: () => call(vaultStatusChannel, { projectId: null }),
  });
  const projects = useProjectList();
  const [isWithoutVault, setWithoutVault] = useState(false);

  if (!vault.isFetched || !projects.isFetched) {
    return <p className={styles.loading}>{t("components.common.loading")}</p>;
  }
  // What was read once stays good when it cannot be read again for a moment.
  if (!vault.data && !isWithoutVault) {
    return (
      <StoreRecovery
        key="vault"
        words={vaultRecovery()}
        failure={vault.error}
        reset={() => call(vaultResetChannel, {})}
        queryKey={["vault-status"]}
        onClose={() => setWithoutVault(true)}
        closeLabel={t("components.recovery.carryOn")}
      />
    );
  }
  if (!projects.data) {
    return (
      <StoreRecovery
        key="projects"
        words={projectsRecovery()}
        failure={projects.error}
        reset={() => call(projectsResetChannel, {})}
        queryKey={["projects"]}
      />
    );
  }
  return <Workspace />;
}
