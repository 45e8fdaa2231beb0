/*
 * Builds the history part of the program and hands its pieces to the other areas. One git safety
 * object is shared by plain git, the checkpoints and the starter, and the checkpoints also serve
 * the channels, the commands and the automatic keeping. A project that goes is forgotten by both.
 * On quitting, the checkpoints finish first and only then does git safety quit.
 */
import { join } from "node:path";
import { historyCommandSchema } from "../../../shared/contract/assistant";
import { historyChangedEvent } from "../../../shared/contract/history";
import type { Shell, ShellWindows } from "../../shell/shell";
import type { Area } from "../area";
import type { AssistantRequests } from "../assistant/assistant-requests";
import { commandFamily } from "../assistant/command-family";
import { pushToAll } from "../ipc/push";
import type { KnownProjects } from "../projects/known-projects";
import { createAutomaticKeep } from "./automatic-keep";
import { registerHistory } from "./channels";
import { type Checkpoints, createCheckpoints } from "./checkpoints";
import { execGit } from "./exec-git";
import { createGit, type Git } from "./git";
import { createGitSafety, type GitSafety } from "./git-safety";
import { createHistoryCommands } from "./history-commands";
import { createHistoryStarter } from "./history-starter";

type Needs = {
  folders: Shell["app"]["folders"];
  windows: Pick<ShellWindows, "all">;
  knownProjects: KnownProjects;
  assistantRequests: AssistantRequests;
  projectChanged: (projectId: string) => void;
};
type History = Area & {
  git: Git;
  checkpoints: Checkpoints;
  gitSafety: GitSafety;
  /**
   * Resolves also when nothing could be kept, as failures are logged and not passed on. A second
   * call for a project whose keeping still runs returns at once, without waiting for it.
   */
  keepBeforeRequest: (projectId: string) => Promise<void>;
  /** To be called when a project may have other versions than before. */
  historyChanged: (projectId: string) => void;
};

export function createHistoryArea(needs: Needs): History {
  const { knownProjects, assistantRequests } = needs;
  const { userData, home } = needs.folders;
  const gitSafety = createGitSafety({
    execFileImpl: execGit,
    safeDir: join(userData, "git-safety"),
  });
  const git = createGit({ execFileImpl: execGit, gitSafety });
  const checkpoints = createCheckpoints({
    execFileImpl: execGit,
    gitSafety,
    home,
    indexDir: join(userData, "checkpoint-index"),
    whileKorvelWritesTheFolder: assistantRequests.whileKorvelWritesTheFolder,
  });

  // Tells the windows as well as the rest of the program, so a caller needs just this one call.
  function historyChanged(projectId: string): void {
    pushToAll(needs.windows, historyChangedEvent, { projectId });
    needs.projectChanged(projectId);
  }

  const historyStarter = createHistoryStarter({
    execFileImpl: execGit,
    gitSafety,
    home,
    checkpoints,
  });

  /** What a folder keeps is already asked for while it gets its history. */
  async function trackedFiles(folder: string): Promise<string[]> {
    try {
      // The await matters: without it a rejected promise would leave the function past the catch
      // below.
      return await git.trackedFiles(folder);
    } catch (cause) {
      // If no history was started for the folder, the first failure is the true one and goes to
      // the caller. Otherwise git is asked once more, and a second failure is passed on as it is.
      if (!(await historyStarter.hasStarted(folder))) throw cause;
      return git.trackedFiles(folder);
    }
  }

  // The trackedFiles with the second try has to come after the spread, or git's own would replace
  // it. The channels below are given the plain git.
  return {
    git: { ...git, trackedFiles },
    checkpoints,
    gitSafety,
    historyChanged,
    keepBeforeRequest: createAutomaticKeep({
      knownProjects,
      checkpoints,
      historyStarted: historyStarter.startAgainIfGone,
    }),
    channels: (registry) =>
      registerHistory(registry, {
        knownProjects,
        git,
        checkpoints,
        startHistory: historyStarter.start,
      }),
    commands: commandFamily(
      historyCommandSchema.options,
      createHistoryCommands({ checkpoints, repoOf: knownProjects.repoOf, historyChanged }),
    ),
    // Both keep something by folder, so they are told the path and not the project's id.
    projectGone({ localPath }) {
      gitSafety.forget(localPath);
      checkpoints.forget(localPath);
    },
    // Whoever closes the window after a press on "Save" counts on the version.
    quit: () => checkpoints.whenDone().then(gitSafety.quit),
  };
}
