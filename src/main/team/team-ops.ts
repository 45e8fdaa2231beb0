/*
 * Joins the team's parts into one set of operations, each called with a project's id. What changes
 * something turns the id into a folder, waits its turn through `oneAtATime`, and tells
 * `teamChanged` and `historyChanged` at the end, whether it worked or threw. Reading the state,
 * the branches or the sides of a merge skips that turn. Two memories are shared on the way:
 * `states` keeps what was last learned from GitHub, `failures` what went wrong, and a reading of
 * the state joins them.
 */
import { isDeepStrictEqual } from "node:util";
import type {
  SyncResult,
  TeamAction,
  TeamBranches,
  TeamState,
} from "../../../shared/contract/team";
import { t } from "../../../shared/texts/lookup";
import type { ReadToken } from "../credentials/area";
import type { Checkpoints } from "../history/checkpoints";
import type { SavedBy } from "../history/keep";
import type { KnownProjects } from "../projects/known-projects";
import type { ProjectStore } from "../projects/project-store";
import type { GithubClient } from "../providers/github-client";
import { createBranchMenu } from "./branch-menu";
import { createBranchPull } from "./branch-pull";
import type { MovedToBranch } from "./change-branch";
import { failureDetail, ownSentenceOf, sentenceOf } from "./failure-detail";
import type { GithubAddresses } from "./github-address";
import { onceSaved } from "./once-saved";
import { createOneAtATime } from "./one-at-a-time";
import { createPullRequests } from "./pull-requests";
import { createPutOnGithub, refuseGithubName } from "./put-on-github";
import { createSync } from "./sync";
import { createTeamFailures } from "./team-failures";
import type { TeamGit } from "./team-git";
import { createTeamState } from "./team-state";
import { createTeamWork, type Place } from "./team-work";

/** How long a new branch waits for the team's latest. */
const NEWEST_WITHIN_MS = 20_000;

type Needs = {
  addresses: GithubAddresses;
  teamGit: TeamGit;
  github: GithubClient;
  token: ReadToken;
  checkpoints: Checkpoints;
  repoOf: KnownProjects["repoOf"];
  /**
   * Nothing here reads it by name; it travels to `createPutOnGithub` inside `...needs`.
   */
  projectStore: Pick<ProjectStore, "update">;
  /** Hears of every project that stands elsewhere in its team than before. */
  teamChanged: (projectId: string) => void;
  /** Hears of every project that may have other versions or files than before. */
  historyChanged: (projectId: string) => void;
};
/**
 * `ok` speaks of the merge alone. With `ok` true, `why` can still say what the Sync after it ran
 * into.
 */
type Finished = { ok: boolean; why: string | null };

export type TeamOps = ReturnType<typeof createTeamOps>;

/** All that the owner and their assistant do with a team. Both come through the same door. */
export function createTeamOps(needs: Needs) {
  const { addresses, teamGit, github, token, checkpoints, repoOf } = needs;
  const { teamChanged, historyChanged } = needs;
  const { oneAtATime, inTheBackground, quit } = createOneAtATime(checkpoints.repository);
  const work = createTeamWork({ teamGit, checkpoints, github, token });
  const sync = createSync({ teamGit, checkpoints, work });
  const branchPull = createBranchPull(github);
  // `syncIn` is hoisted, but it uses `states` and `failures`, which get their values further down.
  // It can be handed over here, not yet called.
  const pullRequests = createPullRequests({
    teamGit,
    checkpoints,
    github,
    work,
    sync: syncIn,
    learn: branchPull.learn,
  });
  const putOnGithub = createPutOnGithub({ ...needs, work });
  const failures = createTeamFailures(token);
  const readMenu = createBranchMenu({ teamGit, github, token });
  const states = createTeamState({
    teamGit,
    addresses,
    branchPull,
    inTheBackground,
    isConnected: async () => (await token({ askAgain: false })) !== null,
    setIdentity: work.setIdentity,
  });

  // `states` leaves `failure` out of its state, so it is added here. `news` comes back inside an
  // object: returned bare from an async function it would be awaited, and nobody could have the
  // state before it.
  async function read(projectId: string, folder: string, ask: boolean) {
    const { state, news } = await states.read(projectId, folder, ask);
    return { state: { ...state, failure: failures.of(projectId) }, news };
  }

  /** With `ask`, GitHub has answered first. Otherwise what is new there follows as a change. */
  async function teamState(projectId: string, ask: boolean): Promise<TeamState> {
    const folder = await repoOf(projectId);
    const known = await read(projectId, folder, ask);
    if (!known.news) return known.state;
    // Started with or without `ask`, so the comparison and the call of `teamChanged` happen even
    // when the caller doesn't wait.
    const now = stateWithNews(projectId, folder, known);
    if (ask) return now;
    // Why the folder can't be read any more is told to whoever asks next.
    now.catch(() => teamChanged(projectId));
    return known.state;
  }

  type Known = Awaited<ReturnType<typeof read>>;
  /** Every screen hears of it, whoever has asked. */
  async function stateWithNews(
    projectId: string,
    folder: string,
    known: Known,
  ): Promise<TeamState> {
    await known.news;
    const { checkedAt } = known.state;
    // Without `ask` this second reading starts no fetch of its own.
    const { state: now } = await read(projectId, folder, false);
    // The old `checkedAt` is put into the new state first. A fetch that brings nothing moves only
    // that time, say from 10:00 to 10:05, and would otherwise count as a change.
    if (!isDeepStrictEqual({ ...now, checkedAt }, known.state)) teamChanged(projectId);
    return now;
  }

  // Each side falls back to an empty list by itself, so one that can't be read doesn't take the
  // other with it.
  async function mergeSides(projectId: string) {
    const folder = await repoOf(projectId);
    const [incoming, yours] = await Promise.all([
      teamGit.incoming(folder).catch(() => []),
      teamGit.yours(folder).catch(() => []),
    ]);
    return { incoming, yours };
  }

  async function orgs() {
    const [{ login }, names] = await Promise.all([github.validateToken(), github.listOrgs()]);
    return { login, orgs: names };
  }

  /** One after the other in each repository, and everybody hears of it in the end. */
  function changing<Args extends unknown[], Result>(
    operate: (place: Place, ...args: Args) => Promise<Result>,
  ) {
    return async (projectId: string, ...args: Args): Promise<Result> => {
      // Outside the `try`: when the folder can't be found nothing has been touched, and nobody is
      // told of a change.
      const folder = await repoOf(projectId);
      try {
        // The `await` matters. Without it the `finally` would run while the operation is still
        // going, and the `catch` would miss its failure.
        return await oneAtATime(folder, () => operate({ projectId, folder }, ...args));
      } catch (cause) {
        states.failed(projectId, cause);
        throw cause;
      } finally {
        // Told before the others, so that whoever reads the state on hearing `teamChanged` meets a
        // `branchPull` that knows of the change.
        branchPull.hasChanged(projectId);
        teamChanged(projectId);
        historyChanged(projectId);
      }
    };
  }

  // `noting` runs inside `changing`, so it has settled before `teamChanged` goes out. Operations
  // that keep their failures themselves, such as a Sync, go through `changing` directly.
  function operation<Args extends unknown[], Result>(
    action: TeamAction,
    operate: (place: Place, ...args: Args) => Promise<Result>,
  ) {
    return changing((place, ...args: Args) =>
      failures.noting(place.projectId, action, () => operate(place, ...args)),
    );
  }

  /** Whatever fails is an answer, and `action` what it is remembered as. */
  async function syncIn(
    { projectId, folder }: Place,
    withShared: boolean,
    action?: TeamAction,
  ): Promise<SyncResult> {
    // The failure ends here as a result, so the `catch` in `changing` doesn't see it. That is why
    // `states.failed` is called here as well.
    const result = await sync(folder, withShared).catch(async (cause): Promise<SyncResult> => {
      states.failed(projectId, cause);
      const why = sentenceOf(cause, t("main.team.syncStopped"));
      const detail = failureDetail(cause, await token());
      if (action) {
        // Handed over as a function, which leaves it to `failures` when the sentence is looked up.
        const say = () => ownSentenceOf(cause) ?? t("main.team.syncStopped");
        failures.keepFailure(projectId, action, say, detail);
      }
      return { kind: "failed", why, ...(detail && { detail }) };
    });
    // `conflict` and `protected` count as reached too, but only `done` clears the remembered
    // failure.
    if (result.kind !== "failed") states.reached(projectId);
    if (result.kind === "done") failures.forget(projectId);
    return result;
  }

  /** Begins with the team's latest, or where the work stands that is on no branch yet. */
  async function newBranchIn(place: Place, name: string): Promise<MovedToBranch | null> {
    const { projectId, folder } = place;
    await work.refuseDuringAMerge(folder);
    // Work on no branch would stay behind if the new branch began with the team's latest, so it is
    // moved along instead. The other way through ends in null.
    if (await work.hasWorkOnNoBranch(folder)) return moveToNewBranch(place, name);

    await work.saveBeforeLeaving(folder, "Unsaved work before starting a new branch");
    if ((await teamGit.remote(folder)) !== null) {
      // Without GitHub it begins with what was there when Korvel last looked.
      await teamGit.fetchOrigin(folder, AbortSignal.timeout(NEWEST_WITHIN_MS)).then(
        () => states.reached(projectId),
        () => {},
      );
    }
    await checkpoints.writing(folder, (repo) => teamGit.newBranch(repo, name));
    return null;
  }

  async function moveToNewBranch({ folder }: Place, name: string): Promise<MovedToBranch> {
    // Asked again when `newBranchIn` comes here, because this is also an operation of its own.
    await work.refuseDuringAMerge(folder);
    const save = () =>
      checkpoints.keepUnsaved(folder, "Unsaved work before moving to a new branch");
    // Must be read before the move: afterwards the folder is on the new branch, and the answer
    // would no longer tell which moment is right for saving.
    const isOnBranch = (await teamGit.currentBranch(folder)) !== null;
    if (isOnBranch) await save();
    const moved = await checkpoints.writing(folder, (repo) => teamGit.moveToNewBranch(repo, name));
    // What was done on no branch can only be saved on the new one.
    if (!isOnBranch) await save();
    return moved;
  }

  async function mergePullRequest(place: Place) {
    const { projectId } = place;
    // `trouble` is what went wrong although `merge` gave an answer. It is taken out, so the caller
    // gets the rest without it.
    const { trouble, ...merged } = await failures.noting(projectId, "merge-pr", () =>
      pullRequests.merge(place),
    );
    if (merged.merged && trouble === undefined) states.reached(projectId);
    // Nothing was thrown, so `noting` had no failure to see. It is kept by hand, under the same
    // action.
    if (trouble !== undefined) {
      states.failed(projectId, trouble);
      failures.keepFailure(
        projectId,
        "merge-pr",
        merged.message,
        failureDetail(trouble, await token()),
      );
    }
    return merged;
  }

  /** A finished merge stays finished, whatever the Sync after it says. */
  async function finishMerge({ projectId, folder }: Place, by: SavedBy): Promise<Finished> {
    try {
      const finished = await checkpoints.writing(folder, (repo) => teamGit.finishMerge(repo, by));
      // Git's own refusal is only answered. A thrown failure, below, is also remembered for the
      // state.
      if (!finished.ok) return { ok: false, why: finished.why };
    } catch (cause) {
      const why = sentenceOf(cause, t("main.team.gitDidNotFinish"));
      const say = () => ownSentenceOf(cause) ?? t("main.team.gitDidNotFinish");
      failures.keepFailure(projectId, "finish-merge", say, failureDetail(cause, await token()));
      return { ok: false, why };
    }

    // A remote that can't be read counts as none. The Sync is then left out, and `done` with two
    // zeros takes its place.
    const hasOrigin = (await teamGit.remote(folder).catch(() => null)) !== null;
    const synced: SyncResult = hasOrigin
      ? await syncIn({ projectId, folder }, false, "finish-merge")
      : { kind: "done", broughtIn: 0, sent: 0 };
    switch (synced.kind) {
      case "done":
        failures.worked(projectId, "finish-merge");
        return { ok: true, why: null };
      case "conflict":
        return { ok: true, why: t("main.team.finishTheMergeFirst") };
      case "protected": {
        // The name is needed for the sentence only. Failing over it would make a finished merge
        // look like a failed one.
        const main = await teamGit.defaultBranch(folder).catch(() => "main");
        return { ok: true, why: t("main.team.mainTakesOnlyPullRequests", { main }) };
      }
      case "failed":
        return { ok: true, why: synced.why };
    }
  }

  const putAppOnGithub = operation(
    "put-on-github",
    async (place: Place, name: string, org: string | null) => {
      await putOnGithub(place, name, org);
      // Reached only when `putOnGithub` didn't throw, so a half-finished attempt doesn't renew the
      // time of the last check.
      states.reached(place.projectId);
    },
  );

  return {
    teamState,
    teamBranches: async (projectId: string): Promise<TeamBranches> =>
      readMenu(await repoOf(projectId)),
    mergeSides,
    orgs,

    syncProject: changing((place: Place, withShared: boolean) => syncIn(place, withShared, "sync")),
    // The name is looked at before the operation begins. If it is refused by a throw, that is
    // neither remembered as a failure nor announced as a change.
    async putOnGitHub(projectId: string, name: string, org: string | null): Promise<void> {
      refuseGithubName(name);
      await putAppOnGithub(projectId, name, org);
    },
    newBranchIn: operation("new-branch", newBranchIn),
    moveToNewBranch: operation("move-to-branch", moveToNewBranch),
    switchBranch: operation("switch", async ({ folder }, name: string) => {
      // The order counts: a merge under way stops everything before any save, and unsaved work is
      // kept before the files change to the other branch's.
      await work.refuseDuringAMerge(folder);
      const title = "Unsaved work before switching branches";
      await work.saveBeforeLeaving(folder, title);
      await checkpoints.writing(folder, (repo) =>
        onceSaved(repo, title, () => teamGit.switchTo(repo, name)),
      );
    }),
    createPullRequest: operation("create-pr", pullRequests.create),
    mergePullRequest: changing(mergePullRequest),
    abortMerge: operation("abort-merge", ({ folder }) =>
      checkpoints.writing(folder, (repo) => teamGit.abortMerge(repo)),
    ),
    finishMerge: changing(finishMerge),

    quit,
    // Clears both memories. The next reading begins as for a project that was never looked at.
    forget(projectId: string) {
      states.forget(projectId);
      failures.forget(projectId);
    },
  };
}
