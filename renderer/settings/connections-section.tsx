import { useMutation, useQuery } from "@tanstack/react-query";
import {
  type KeyStatus,
  PROVIDER_LABEL,
  type ProviderId,
  vaultDisconnectChannel,
} from "../../shared/contract/accounts";
import type { KorvelProject } from "../../shared/contract/projects";
import { t } from "../../shared/texts/lookup";
import { ACCOUNT_MARK } from "../accounts/account-marks";
import { useConnectionsChanged } from "../accounts/use-connections-changed";
import { useReadKeysAgain } from "../accounts/use-read-keys-again";
import { WhatItCanDo } from "../accounts/what-it-can-do";
import { call } from "../core";
import { vaultStatusQuery } from "../queries";
import { Button } from "../widgets/button";
import { Failure } from "../widgets/failure";
import styles from "./connections-section.module.css";
import { SettingRow } from "./setting-row";

type Props = { project: KorvelProject | null; onReconnect: (provider: ProviderId) => void };

export function ConnectionsSection({ project, onReconnect }: Props) {
  const projectId = project?.id ?? null;
  const { data: accounts } = useQuery(vaultStatusQuery(projectId));
  const connectionsChanged = useConnectionsChanged();
  const disconnect = useMutation({
    mutationFn: (provider: ProviderId) => call(vaultDisconnectChannel, { provider, projectId }),
    onSuccess: connectionsChanged,
  });

  const readAgain = useReadKeysAgain(projectId);
  if (!accounts) {
    return <p className={styles.unknown}>{t("components.settings.checkingAccounts")}</p>;
  }
  const isLocked = accounts.some(({ locked }) => locked);
  if (isLocked || accounts.length === 0) {
    return (
      <div className={styles.unknown}>
        <p>{isLocked ? t("main.vault.locked") : t("components.settings.accountsUnknown")}</p>
        <Button size="small" disabled={readAgain.isPending} onClick={() => readAgain.mutate()}>
          {t("components.common.tryAgain")}
        </Button>
      </div>
    );
  }

  function row({ provider, connected }: KeyStatus) {
    const Mark = ACCOUNT_MARK[provider];
    const service = PROVIDER_LABEL[provider];
    const isGoing = disconnect.isPending && disconnect.variables === provider;
    return (
      <SettingRow
        key={provider}
        icon={<Mark />}
        title={service}
        chip={
          connected
            ? { tone: "good", word: t("components.settings.connected") }
            : { tone: "muted", word: t("components.settings.notConnected") }
        }
        line={
          provider === "github"
            ? t("components.connections.github")
            : t("components.connections.railway", { project: project?.name ?? "" })
        }
        moreLabel={t("components.settings.whatItCanDo", { service })}
        more={<WhatItCanDo provider={provider} />}
        actions={
          connected ? (
            <>
              <Button
                size="small"
                title={t("components.signIn.replaces")}
                onClick={() => onReconnect(provider)}
              >
                {t("components.signIn.again", { service })}
              </Button>
              <button
                type="button"
                className={styles.disconnect}
                title={t("components.settings.disconnectHint")}
                disabled={disconnect.isPending}
                onClick={() => disconnect.mutate(provider)}
              >
                {isGoing
                  ? t("components.settings.disconnecting")
                  : t("components.settings.disconnect")}
              </button>
            </>
          ) : (
            <Button
              key="connect"
              size="small"
              variant="primary"
              // It takes the place of what was pressed.
              autoFocus={disconnect.variables === provider}
              onClick={() => onReconnect(provider)}
            >
              {t("components.settings.connect")}
            </Button>
          )
        }
      />
    );
  }

  return (
    <>
      {accounts.map(row)}
      {disconnect.error && (
        <Failure>
          {t("components.settings.disconnectFailed", { error: disconnect.error.message })}
        </Failure>
      )}
    </>
  );
}
