import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { t } from "../../shared/texts/lookup";
import { useHeaderSize } from "../frame/use-header-size";
import { leftClosedQuery, projectsQuery, vaultStatusQuery } from "../queries";
import { useTheme } from "../theme/use-theme";
import styles from "./app.module.css";
import { StoreRecovery } from "./store-recovery";
import { Workspace } from "./workspace";

/** Lets the owner in once the saved connections and the project list can be read. */
export function App() {
  const theme = useTheme();
  // Known by the time a project shows, whose top is then drawn once.
  useHeaderSize();
  const vault = useQuery(vaultStatusQuery(null));
  const projects = useQuery(projectsQuery);
  const leftClosed = useQuery(leftClosedQuery);
  const [isWithoutVault, setWithoutVault] = useState(false);

  if (![vault, projects, leftClosed].every(({ isFetched }) => isFetched)) {
    return <p className={styles.loading}>{t("components.common.loading")}</p>;
  }
  // What was read once stays good when it cannot be read again for a moment.
  if (!vault.data && !isWithoutVault) {
    return (
      <StoreRecovery
        key="vault"
        store="vault"
        failure={vault.error}
        onClose={() => setWithoutVault(true)}
        closeLabel={t("components.recovery.carryOn")}
      />
    );
  }
  if (!projects.data) {
    return <StoreRecovery key="projects" store="projects" failure={projects.error} />;
  }
  return <Workspace theme={theme} />;
}
