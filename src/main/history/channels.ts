/*
 * Ties the channels that the window calls to the work on a project's history. A request names its
 * project by id, which is turned into a folder before the work begins; the two git channels take a
 * path instead, which has to belong to a known project. Requests about a single save have their id
 * checked even before the project is looked up. The handlers hold no state and pass on what git or
 * the checkpoints answer, errors included.
 */
import { historyChangedNowChannel, historyChangesChannel } from "../../../shared/contract/changes";
import {
  checkpointsCreateChannel,
  checkpointsListChannel,
  checkpointsPreviewRestoreChannel,
  checkpointsRestoreChannel,
  checkpointsStatusChannel,
} from "../../../shared/contract/checkpoints";
import { gitLogChannel, gitStatusChannel } from "../../../shared/contract/git-status";
import {
  type HistoryStart,
  historyGoBackChannel,
  historyKeepChannel,
  historyKeepSaveChannel,
  historyLineChannel,
  historyRenameToMainChannel,
  historyStartChannel,
} from "../../../shared/contract/history";
import {
  historySafeCopiesChannel,
  historyStartSafeCopyChannel,
  historyWorkInCopyChannel,
} from "../../../shared/contract/safe-copies";
import type { Registry } from "../ipc/registry";
import type { KnownProjects } from "../projects/known-projects";
import { refOf } from "./checkpoint";
import type { Checkpoints } from "./checkpoints";
import type { Git } from "./git";

type Needs = {
  knownProjects: KnownProjects;
  git: Git;
  checkpoints: Checkpoints;
  startHistory: (projectDir: string) => Promise<HistoryStart>;
};

export function registerHistory(registry: Registry, needs: Needs): void {
  // Taken out of its object, as are the two functions of `knownProjects` below, so none of them
  // may depend on `this`.
  const { register } = registry;
  const { knownProjects, git, checkpoints, startHistory } = needs;
  const { repoOf, requireKnownProjectPath } = knownProjects;

  // Git is given the path that the check returns, not the one that was asked for.
  register(gitStatusChannel, async ({ path }) => git.status(await requireKnownProjectPath(path)));
  register(gitLogChannel, async ({ path, limit }) =>
    git.log(await requireKnownProjectPath(path), limit),
  );

  // Makes a handler out of work that needs a folder. If no folder is found for the id, the promise
  // rejects and `work` never starts.
  function inFolder<Input extends { projectId: string }, Output>(
    work: (folder: string, input: Input) => Promise<Output>,
  ) {
    return async (input: Input) => work(await repoOf(input.projectId), input);
  }

  /** What is no id is told before anything else. */
  function withCheckpoint<Input extends { projectId: string; id: string }, Output>(
    work: (folder: string, input: Input) => Promise<Output>,
  ) {
    // Being async, it turns what `refOf` throws into a rejected promise, like any other failure of
    // a handler. With the id "HEAD" and an unknown project, the caller hears about the id.
    return async (input: Input) => {
      // Called for its check alone; the work below gets the id and not the ref.
      refOf(input.id);
      return inFolder(work)(input);
    };
  }

  // Goes to `startHistory` and not to the checkpoints, since the folder may have no repository
  // yet.
  register(
    historyStartChannel,
    inFolder((folder) => startHistory(folder)),
  );
  register(
    historyLineChannel,
    inFolder((folder) => checkpoints.line(folder)),
  );
  // Who saved it is set here and not read from the request: what comes through this channel counts
  // as the owner's.
  register(
    historyKeepChannel,
    inFolder((folder, { name, description }) =>
      checkpoints.keep(folder, name, { description, savedBy: "owner" }),
    ),
  );
  // Marked as the owner's too, which is how the version made by going back is later shown in the
  // line.
  register(
    historyGoBackChannel,
    inFolder((folder, { sha }) => checkpoints.goBackTo(folder, sha, "owner")),
  );
  register(
    historyRenameToMainChannel,
    inFolder(async (folder) => {
      // Awaited so that a refusal reaches the window; on success there is nothing to tell but an
      // empty object.
      await checkpoints.renameToMain(folder);
      return {};
    }),
  );

  register(
    historyChangedNowChannel,
    inFolder((folder) => checkpoints.changedNow(folder)),
  );
  // `of` says whether the unsaved work, a kept version or a save is meant, and is passed on as it
  // is.
  register(
    historyChangesChannel,
    inFolder((folder, { of }) => checkpoints.changesIn(folder, of)),
  );

  register(
    historySafeCopiesChannel,
    inFolder((folder) => checkpoints.safeCopies(folder)),
  );
  register(
    historyStartSafeCopyChannel,
    inFolder((folder, { name }) => checkpoints.startSafeCopy(folder, name)),
  );
  register(
    historyWorkInCopyChannel,
    inFolder((folder, { name }) => checkpoints.workInCopy(folder, name)),
  );

  register(
    checkpointsStatusChannel,
    inFolder((folder) => checkpoints.status(folder)),
  );
  register(
    checkpointsListChannel,
    inFolder((folder) => checkpoints.list(folder)),
  );
  // A missing label becomes an empty one, for which the checkpoints put in their own.
  register(
    checkpointsCreateChannel,
    inFolder((folder, { label = "" }) => checkpoints.create(folder, label)),
  );
  // Changes nothing in the folder, but takes the same check of the id as the restore that may
  // follow it.
  register(
    checkpointsPreviewRestoreChannel,
    withCheckpoint((folder, { id }) => checkpoints.previewRestore(folder, id)),
  );
  register(
    checkpointsRestoreChannel,
    withCheckpoint((folder, { id }) => checkpoints.restore(folder, id)),
  );
  // Turns a save into a version in the line; `name` becomes the title of that version.
  register(
    historyKeepSaveChannel,
    withCheckpoint((folder, { id, name }) => checkpoints.keepThisSave(folder, id, name)),
  );
}
