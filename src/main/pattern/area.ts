/*
 * Wires the pattern check into the app: a watch produces reports for a project, and the channel,
 * the assistant's command and the gate all ask that same watch. A report is made from a snapshot
 * of the project's folder and its tracked files. Showing a project, a change of language and a
 * change in the git index each lead to the shown project being checked again.
 */
import { patternCommandSchema } from "../../../shared/contract/assistant";
import { type PatternReport, patternChangedEvent } from "../../../shared/contract/pattern";
import { onLanguageChange, t } from "../../../shared/texts/lookup";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import { commandFamily } from "../assistant/command-family";
import { leadsToFolder } from "../fs/leads-to-folder";
import { hintError } from "../hint-error";
import type { Git } from "../history/git";
import { pushToAll } from "../ipc/push";
import type { KnownProjects } from "../projects/known-projects";
import { findPython } from "../python/find-python";
import type { UserPath } from "../system/user-path";
import { registerPattern } from "./channels";
import { checkPattern } from "./check-pattern";
import { createIndexWatch } from "./index-watch";
import { runPatternCommand } from "./pattern-command";
import { createPatternWatch, type PatternWatch } from "./pattern-watch";
import { snapshotOf } from "./snapshot";

type Needs = {
  shell: Shell;
  platform: string;
  knownProjects: KnownProjects;
  git: Git;
  userPath: UserPath;
};
/** Null when the app could not be checked, which closes no gate. */
export type PatternOrNull = (projectId: string) => Promise<PatternReport | null>;
type Pattern = Area & { patternWatch: PatternWatch; patternOrNull: PatternOrNull };

export function createPatternArea(needs: Needs): Pattern {
  const { shell, platform, knownProjects, git, userPath } = needs;
  const patternWatch = createPatternWatch({
    async patternFor(projectId) {
      const folder = await knownProjects.repoOf(projectId);
      const requireFolder = async () => {
        if (!(await leadsToFolder(folder))) throw hintError(t("panes.run.noFolder"));
      };
      // A folder that is gone fails with a hint before the snapshot is attempted.
      await requireFolder();
      const report = await checkPattern(await snapshotOf(folder, git.trackedFiles), {
        findPython3: async () => (await findPython(userPath, platform))?.version ?? null,
        platform,
      });
      // One that has gone meanwhile would pass for one without an app.
      await requireFolder();
      return report;
    },
    emit: (projectId) => pushToAll(shell.windows, patternChangedEvent, { projectId }),
  });
  const followIndex = createIndexWatch(git.gitDirOf);
  // Does nothing until a project is shown. The language listener calls it through an arrow
  // function, so it reaches the current value and not this first one.
  let checkAgain = () => {};

  // A report speaks the language in which it was made.
  onLanguageChange(() => checkAgain());

  return {
    patternWatch,
    // A failed check becomes null here, whereas the channel hands the failure on to its caller.
    patternOrNull: (projectId) => patternWatch.check(projectId).catch(() => null),
    channels: (registry) => registerPattern(registry, patternWatch),
    commands: commandFamily(patternCommandSchema.options, (_command, args, _keep, projectId) =>
      runPatternCommand(args, () => patternWatch.fresh(projectId)),
    ),
    projectShown(project) {
      // Replaced before the first call and before the index is followed, so that both use the
      // project now shown. With no project it does nothing.
      checkAgain = () => project && patternWatch.opened(project.id);
      checkAgain();
      // A null path is passed on as well when no project is shown. Nothing waits for the promise.
      void followIndex(project?.localPath ?? null, checkAgain);
    },
    projectChanged: patternWatch.changed,
  };
}
