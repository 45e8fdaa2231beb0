/*
 * Builds the object through which other code works with the versions of a project's folder. An
 * entry takes the folder's path, finds its repository and runs one piece of work from the
 * neighbouring modules on it. The small wrappers at the top decide how that work is guarded:
 * whether it waits for its turn with the repository, whether the assistant's requests are held
 * meanwhile, and whether `whenDone` waits for it. They nest, so an entry that puts files into the
 * folder gets all three.
 */
import { join } from "node:path";
import type { WhichVersion } from "../../../shared/contract/changes";
import type { CheckpointsStatus } from "../../../shared/contract/checkpoints";
import type { TextKey } from "../../../shared/texts/catalogue";
import { t } from "../../../shared/texts/lookup";
import type { AssistantRequests } from "../assistant/assistant-requests";
import { createUnfinishedWork } from "../unfinished-work";
import { changedNow, changesOf, unsavedChanges } from "./changes";
import { checkpointsStatus, createCheckpoint, listCheckpoints } from "./checkpoint";
import { goBackTo } from "./go-back";
import { readLine, renameToMain } from "./history-line";
import { keep, keepUnsaved } from "./keep";
import { keepThisSave } from "./keep-this-save";
import {
  createRepositories,
  type HeldRepository,
  type Repository,
  type RepositoryNeeds,
} from "./repository";
import { previewRestore, restore } from "./restore";
import { safeCopies, startSafeCopy, workInCopy } from "./safe-copies";
import { inScratchFolder } from "./scratch-folder";
import { stopTracking } from "./stop-tracking";
import { orNoHistory, withHint } from "./with-hint";

/**
 * The answer that `status` hands to `orNoHistory`, in the same shape as a real one, so callers
 * need no separate case.
 */
const NO_HISTORY: CheckpointsStatus = {
  latest: null,
  changedFiles: 0,
  sharesHistoryWithBiggerFolder: false,
};

type Needs = RepositoryNeeds & Pick<AssistantRequests, "whileKorvelWritesTheFolder">;
type Work<Repo, Args extends unknown[], Result> = (repo: Repo, ...args: Args) => Promise<Result>;

export type Checkpoints = ReturnType<typeof createCheckpoints>;

/** Keeps the versions of the projects' folders. Whatever fails does so with a sentence for the owner. */
export function createCheckpoints({ whileKorvelWritesTheFolder, ...needs }: Needs) {
  const repositories = createRepositories(needs);
  const unfinished = createUnfinishedWork();

  /** For work that must not be cut short when Korvel quits. */
  function toItsEnd<Args extends unknown[], Result>(work: (...args: Args) => Promise<Result>) {
    // The work is called first and its promise handed over, so it starts at once; nothing is
    // queued here.
    return (...args: Args): Promise<Result> => unfinished.toItsEnd(work(...args));
  }

  // For work that only needs a plain `Repository`. It takes no turn, so it may run while other
  // work holds the same repository, and must not count on the folder staying still.
  function atOnce<Args extends unknown[], Result>(
    hint: TextKey,
    work: Work<Repository, Args, Result>,
  ) {
    // The repository is looked up inside `withHint`, so a failure to find it gets the same hint as
    // a failure of the work. The text is fetched at each call, not when the object is built.
    return (projectDir: string, ...args: Args) =>
      withHint(t(hint), async () => work(await repositories.of(projectDir), ...args));
  }

  // Like `atOnce`, but the work runs through `inTurn` and gets the held repository that functions
  // such as `createCheckpoint` ask for. The hint also covers the time spent waiting.
  function holding<Args extends unknown[], Result>(
    hint: TextKey,
    work: Work<HeldRepository, Args, Result>,
  ) {
    return (projectDir: string, ...args: Args) =>
      withHint(t(hint), async () =>
        (await repositories.of(projectDir)).inTurn((repo) => work(repo, ...args)),
      );
  }

  /** For work that puts other files into the folder, old requests of the assistant among them. */
  function withRequestsHeld<Args extends unknown[], Result>(
    hint: TextKey,
    work: Work<HeldRepository, Args, Result>,
  ) {
    // The order matters: the turn comes first, and the assistant's requests are held only from
    // then on, not while this waits behind other work. `holding` is called anew each time because
    // the inner function needs `projectDir`, which `holding` does not pass on to its work; `args`
    // reach the work the same way.
    return toItsEnd((projectDir: string, ...args: Args) =>
      holding(hint, (repo) => whileKorvelWritesTheFolder(projectDir, () => work(repo, ...args)))(
        projectDir,
      ),
    );
  }

  // Adds no hint, unlike `holding`, so the caller meets the failure as the work raised it.
  // `whenDone` waits for this work too.
  function exclusive<Result>(
    projectDir: string,
    work: (repo: HeldRepository) => Promise<Result>,
  ): Promise<Result> {
    return toItsEnd(async () => (await repositories.of(projectDir)).inTurn(work))();
  }

  const status = holding("main.checkpoints.couldNotCheck", checkpointsStatus);
  // Unsaved changes are read in turn, saved versions at once. Both carry the same hint, since to
  // the owner `changesIn` is one action.
  const ofUnsaved = holding("main.checkpoints.couldNotSeeVersionChanges", unsavedChanges);
  const ofSaved = atOnce("main.checkpoints.couldNotSeeVersionChanges", changesOf);
  const list = atOnce("main.checkpoints.couldNotList", listCheckpoints);

  return {
    // `orNoHistory` stands outside the hinted call, so what it meets is the outcome of `withHint`,
    // not the failure as git raised it.
    status: (projectDir: string) => orNoHistory(NO_HISTORY, () => status(projectDir)),
    list: (projectDir: string) => orNoHistory([], () => list(projectDir)),
    create: holding("main.checkpoints.couldNotCreate", (repo, label: string) =>
      inScratchFolder(async (folder) => {
        // The commit's `sha` is needed only by code that goes on to change the checkpoint, as
        // `addToCheckpoint` does. It is taken out here, and callers get the id, time and label.
        // The index lies in the scratch folder, so what the owner has staged is not used for
        // writing the tree.
        const { sha: _, ...checkpoint } = await createCheckpoint(
          repo,
          join(folder, "index"),
          label,
        );
        return checkpoint;
      }),
    ),
    previewRestore: holding("main.checkpoints.couldNotPreview", previewRestore),
    restore: withRequestsHeld("main.checkpoints.restoreNothingChanged", restore),

    keep: toItsEnd(holding("main.checkpoints.couldNotKeep", keep)),
    keepUnsaved: toItsEnd(holding("main.checkpoints.couldNotKeep", keepUnsaved)),
    keepThisSave: toItsEnd(holding("main.checkpoints.couldNotKeepSave", keepThisSave)),
    goBackTo: withRequestsHeld("main.checkpoints.couldNotGoBack", goBackTo),

    line: atOnce("main.checkpoints.couldNotReadVersions", readLine),
    safeCopies: atOnce("main.checkpoints.couldNotReadCopies", safeCopies),
    startSafeCopy: holding("main.checkpoints.couldNotMakeCopy", startSafeCopy),
    workInCopy: withRequestsHeld("main.checkpoints.couldNotMove", workInCopy),
    renameToMain: holding("main.checkpoints.couldNotRename", renameToMain),
    stopTracking: holding("main.checkpoints.couldNotStopTracking", stopTracking),

    changedNow: holding("main.checkpoints.couldNotSeeChanges", changedNow),
    // Picks by kind: "unsaved" needs nothing but the folder, while any other kind is passed on
    // whole, because `changesOf` has to know which version is meant.
    changesIn: (projectDir: string, what: WhichVersion) =>
      what.kind === "unsaved" ? ofUnsaved(projectDir) : ofSaved(projectDir, what),

    /** Runs other work with the versions between these. It can call none of them. */
    exclusive,
    /** As `exclusive`, for work that puts other files into the folder. */
    writing: <Result>(projectDir: string, work: (repo: HeldRepository) => Promise<Result>) =>
      exclusive(projectDir, (repo) => whileKorvelWritesTheFolder(projectDir, () => work(repo))),
    /** Resolves when no version is being made and no file being put into a folder. */
    whenDone: unfinished.whenDone,
    /** For other work with the same versions. */
    repository: repositories.of,
    forget: repositories.forget,
  };
}
