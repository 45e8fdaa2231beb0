import type { KorvelProject } from "../../../../shared/contract/projects";
import { t } from "../../../../shared/texts/lookup";
import { WizardDialog } from "../../../accounts/wizard-dialog";
import { Screen } from "../../../widgets/screen";
import { BranchMenu } from "./branch-menu";
import { branchDot } from "./branch-words";
import { CreatePullRequestDialog } from "./create-pull-request-dialog";
import { FixWithAssistant } from "./fix-with-assistant";
import { Journey } from "./journey";
import { journeyFor } from "./journey-steps";
import { NewBranchDialog } from "./new-branch-dialog";
import { ConflictFiles, NextStepBox } from "./next-step-box";
import { PutOnGitHubDialog } from "./put-on-github-dialog";
import { SyncButton } from "./sync-button";
import { syncOffBecause } from "./sync-words";
import styles from "./team-panel.module.css";
import type { Team } from "./use-team";

type Props = {
  project: KorvelProject;
  team: Team;
  /** Null when git stands on none, and undefined until that is known. */
  branch: string | null | undefined;
  /** There is work that no version holds, and the button that saves it. */
  hasUnsavedWork: boolean;
  readAgain: () => Promise<void>;
};

/** The top of the screen: the branch, where it is on its way to the team, and what comes next. */
export function TeamPanel({ project, team, branch, hasUnsavedWork, readAgain }: Props) {
  const { id: projectId } = project;
  const { state, step, running, press, dialog, closeDialog, dialogDone } = team;
  const journey = state && journeyFor(state);
  const ending = { onClose: closeDialog, onDone: dialogDone };
  // The dialog offers the same help beside the same failure.
  const isInDialog = dialog === "put-on-github" && team.toFix?.action === "put-on-github";
  // Why GitHub could not be asked is then told by the box.
  const asksForGitHub = step?.actions.some(({ action }) => action === "connect-github");

  return (
    <>
      <div className={styles.heading}>
        <h2>{t("screens-more.versions.heading")}</h2>
        <BranchMenu
          projectId={projectId}
          current={branch}
          tone={branchDot(state)}
          onMoved={readAgain}
          onNewBranch={() => press("new-branch")}
        />
        {state && (
          <div className={styles.sync}>
            <SyncButton
              up={state.remote === "github" ? state.ahead : 0}
              down={state.behind}
              isSyncing={running === "sync" || running === "bring-main-in"}
              disabled={running !== null}
              why={syncOffBecause(state, team.isVaultLocked)}
              onSync={() => press("sync")}
            />
          </div>
        )}
      </div>
      {state && step && (
        <div className={styles.road} data-tone={step.tone} data-outdated={team.isOutdated}>
          {journey && <Journey steps={journey} points={!state.conflict && state.connected} />}
          <Screen>
            <NextStepBox
              step={step}
              problem={team.problem}
              canWait={hasUnsavedWork && !state.conflict}
              running={running}
              onPress={press}
            >
              {team.problem && team.toFix && !isInDialog && (
                <FixWithAssistant
                  project={project}
                  failure={team.toFix}
                  branch={state.branch}
                  waiting={running !== null}
                />
              )}
              {!team.problem && team.note && <p role="status">{team.note}</p>}
            </NextStepBox>
          </Screen>
          {state.conflict && state.conflict.files.length > 0 && (
            <ConflictFiles files={state.conflict.files} />
          )}
        </div>
      )}
      {[asksForGitHub ? null : state?.problem, team.error?.message].map(
        (words) =>
          words &&
          words !== team.problem &&
          words !== step?.say && (
            <p key={words} className={styles.trouble}>
              {words}
            </p>
          ),
      )}
      {state && (dialog === "new-branch" || dialog === "move-to-branch") && (
        <NewBranchDialog
          projectId={projectId}
          withVersions={dialog === "move-to-branch" || branch === null}
          shared={state.defaultBranch}
          {...ending}
        />
      )}
      {state && dialog === "create-pr" && (
        <CreatePullRequestDialog
          project={project}
          branch={state.branch}
          shared={state.defaultBranch}
          {...ending}
        />
      )}
      {dialog === "put-on-github" && <PutOnGitHubDialog project={project} {...ending} />}
      {dialog === "connect-github" && (
        <WizardDialog
          startAt="github"
          projectId={projectId}
          onClose={closeDialog}
          onDone={closeDialog}
        />
      )}
    </>
  );
}
