/*
 * Lets the owner pick a GitHub repo and a parent folder, then has the core copy the app there. The
 * vault status decides what is shown: a waiting line, the request to connect, or the list with the
 * folder row. The repo and the folder are local state, and the `copy` mutation reads both when it
 * starts. Its result goes to `onOpened`. While it runs and after it has succeeded, the controls
 * are disabled and Escape has no handler.
 */
import { useMutation, useQuery } from "@tanstack/react-query";
import { useState } from "react";
import type { GithubRepoEntry } from "../../../shared/contract/accounts";
import { dialogChooseFolderChannel, type KorvelProject } from "../../../shared/contract/projects";
import { teamOpenFromGitHubChannel } from "../../../shared/contract/team";
import { t } from "../../../shared/texts/lookup";
import { call } from "../../core";
import { vaultStatusQuery } from "../../queries";
import { Button } from "../../widgets/button";
import { Dialog } from "../../widgets/dialog";
import dialogs from "../project-dialogs.module.css";
import { ConnectFirst } from "./connect-first";
import { landsAt, rememberedParent } from "./copy-place";
import styles from "./open-from-github.module.css";
import { RepoList } from "./repo-list";

type Props = {
  projects: readonly KorvelProject[];
  onCancel: () => void;
  onConnectGitHub: () => void;
  onOpened: (project: KorvelProject) => void;
};

export function OpenFromGitHubDialog({ projects, onCancel, onConnectGitHub, onOpened }: Props) {
  const vault = useQuery(vaultStatusQuery(null));
  // Undefined until a status has arrived, which counts as not connected wherever this is read.
  const isConnected = vault.data?.some((key) => key.provider === "github" && key.connected);
  const [chosen, choose] = useState<GithubRepoEntry | null>(null);
  // Worked out once, on mount, so a later change of `projects` does not replace a folder chosen
  // here. It is null when no parent could be derived, and the owner then has to choose one.
  const [parent, setParent] = useState(() => rememberedParent(projects));

  const copy = useMutation({
    mutationFn: async () => {
      // The button is already disabled in these cases; the check also narrows both values to
      // non-null for the call.
      if (!chosen || parent === null) throw new Error(t("components.github.pickFirst"));
      const { owner, name } = chosen;
      return call(teamOpenFromGitHubChannel, { owner, name, parent });
    },
    onSuccess: onOpened,
  });
  const folder = useMutation({
    mutationFn: () => call(dialogChooseFolderChannel, {}),
    // A null path leaves the former folder and any message of a failed copy in place. A new folder
    // clears that message, since it was about the old one.
    onSuccess({ path }) {
      if (path === null) return;
      setParent(path);
      copy.reset();
    },
  });
  // After a success the dialog is about to go.
  const isCopying = copy.isPending || copy.isSuccess;
  // The hint is held back until GitHub is connected, because there is nothing to pick before that,
  // and during a copy.
  const needed = isConnected && !isCopying ? whatIsNeeded(chosen, parent) : null;

  function content() {
    // Has to come before the next check: while the status is pending `isConnected` is undefined,
    // and the request to connect would flash up.
    if (vault.isPending) return <p role="status">{t("components.github.checking")}</p>;
    if (!isConnected) return <ConnectFirst onConnect={onConnectGitHub} />;
    return (
      <>
        <RepoList
          chosen={chosen}
          disabled={isCopying}
          onChoose={(repo) => {
            choose(repo);
            // Drops the error of an earlier attempt, which belonged to the repo chosen before.
            copy.reset();
          }}
        />
        <div className={styles.folder}>
          <span>{t("components.github.putItIn")}</span>
          <span className={styles.path} title={parent ?? undefined}>
            {parent ?? t("components.github.noFolder")}
          </span>
          <Button size="small" disabled={isCopying} onClick={() => folder.mutate()}>
            {parent === null ? t("components.common.chooseFolder") : t("components.github.change")}
          </Button>
        </div>
        {chosen && parent !== null && (
          <p className={dialogs.path}>
            {t("components.github.landsIn")} <strong>{landsAt(parent, chosen.name)}</strong>
          </p>
        )}
      </>
    );
  }

  return (
    <Dialog
      title={t("components.common.openFromGitHub")}
      onEscape={isCopying ? undefined : onCancel}
      failure={
        folder.error
          ? t("components.common.folderChooserFailed", { error: folder.error.message })
          : copy.error?.message
      }
      foot={
        <>
          {isCopying && <div className={styles.moving} />}
          {needed && <p className={dialogs.hint}>{needed}</p>}
          <Button disabled={isCopying} onClick={onCancel}>
            {t("components.common.cancel")}
          </Button>
          {isConnected && (
            <Button
              variant="primary"
              disabled={!chosen || parent === null || isCopying}
              onClick={() => copy.mutate()}
            >
              {isCopying ? t("components.github.copying") : t("components.github.open")}
            </Button>
          )}
        </>
      }
    >
      <p className={styles.aside}>{t("components.github.intro")}</p>
      {content()}
    </Dialog>
  );
}

/** The sentence that tells what is missing before an app can be copied. */
function whatIsNeeded(chosen: GithubRepoEntry | null, parent: string | null): string | null {
  // Only one thing is asked for at a time, the app before the folder, in the order in which the
  // dialog shows them.
  if (!chosen) return t("components.github.pickApp");
  return parent === null ? t("components.common.chooseFolderToContinue") : null;
}
