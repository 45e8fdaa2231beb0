/*
 * Saves open work, merges in what GitHub has and then pushes. The fetch starts at once and runs
 * beside the save; syncOnce waits for it before it counts what is missing on either side. Merging
 * happens inside checkpoints.writing, and a conflict ends the sync before anything is sent.
 * Expected endings are returned as a SyncResult, while unexpected errors are thrown.
 */
import type { SyncResult } from "../../../shared/contract/team";
import { t } from "../../../shared/texts/lookup";
import type { Checkpoints } from "../history/checkpoints";
import type { HeldRepository } from "../history/repository";
import { onGithub } from "./branch-names";
import type { Counts } from "./branches";
import { onceSaved } from "./once-saved";
import { nullUnlessRefused, TeamError } from "./team-error";
import type { TeamGit } from "./team-git";
import type { TeamWork } from "./team-work";

/**
 * The second attempt is for a teammate whose push landed between our fetch and our push.
 */
const MOST_ATTEMPTS = 2;
const BEFORE_SYNC = "Unsaved work before syncing";

type Needs = {
  teamGit: TeamGit;
  checkpoints: Pick<Checkpoints, "keepUnsaved" | "writing">;
  work: TeamWork;
};
type Branch = { folder: string; branch: string; withShared: boolean };
type Conflict = Extract<SyncResult, { kind: "conflict" }>;

/** Brings a branch in step with the team, without ever forcing anything. */
export function createSync({ teamGit, checkpoints, work }: Needs) {
  async function sync(folder: string, withShared: boolean): Promise<SyncResult> {
    // GitHub is asked while the work is saved: they write different things.
    const ending = new AbortController();
    const fetched = teamGit.fetchOrigin(folder, ending.signal);
    // This catch keeps a failed fetch from becoming an unhandled rejection when syncOnce returns
    // before waiting for it. Otherwise syncOnce still gets the error, from fetched itself.
    const isOver = fetched.catch(() => {});
    try {
      return await syncOnce(folder, withShared, fetched);
    } finally {
      // After an early return the fetch may still be running. It is stopped and waited for, so
      // that it doesn't go on in the folder once sync has answered.
      ending.abort();
      await isOver;
    }
  }

  async function syncOnce(
    folder: string,
    withShared: boolean,
    fetched: Promise<void>,
  ): Promise<SyncResult> {
    const [isMerging, origin, branch] = await Promise.all([
      work.isMerging(folder),
      teamGit.remote(folder).catch(nullUnlessRefused),
      teamGit.currentBranch(folder).catch(() => null),
    ]);
    if (isMerging) return failed("main.team.finishTheMergeFirst");
    if (!origin) return failed("main.team.notOnGithubYet");
    if (branch === null) return failed("main.team.onlyOnABranch");

    await checkpoints.keepUnsaved(folder, BEFORE_SYNC);
    const place = { folder, branch, withShared };
    for (let attempt = 1; attempt <= MOST_ATTEMPTS; attempt++) {
      // The first fetch is already settled by the second round, so GitHub has to be asked again.
      // Only a "rejected" push leads there.
      await (attempt === 1 ? fetched : teamGit.fetchOrigin(folder));
      const before = await teamGit.counts(folder, branch);
      // With 2 behind and 3 ahead on the shared branch, this is 5 with withShared and 2 without.
      const broughtIn = before.behind + (withShared ? before.mainAhead : 0);
      const conflict = broughtIn > 0 ? await bringIn(place, before) : null;
      if (conflict) return conflict;
      if (!origin.github) return { kind: "done", broughtIn, sent: 0 };

      // Merging adds versions of its own: 1 ahead and 1 behind become 2 ahead after a merge
      // version. The count is taken before the push, as afterwards nothing would be ahead.
      const now = broughtIn > 0 ? await teamGit.counts(folder, branch) : before;
      const done = { kind: "done", broughtIn, sent: now.ahead } as const;
      // A branch without an upstream is pushed even with nothing ahead, so that GitHub gets to
      // know it.
      if (now.upstream && now.ahead === 0) return done;
      const outcome = await teamGit.push(folder, branch);
      if (outcome === "pushed") return done;
      if (outcome === "protected") return { kind: "protected" };
    }
    return failed("main.team.teammateSending");
  }

  /** Null when all went well. */
  function bringIn(place: Branch, { behind, mainAhead }: Counts): Promise<Conflict | null> {
    const { folder, branch, withShared } = place;
    return checkpoints.writing(folder, async (repo) => {
      // Asking GitHub can take minutes, in which an assistant may have gone to another branch.
      if ((await teamGit.currentBranch(folder)) !== branch) {
        throw new TeamError("failed", t("main.team.syncStopped"));
      }
      const conflict =
        behind > 0 ? await merge(repo, place, branch, `Merge the team's work on ${branch}`) : null;
      // A conflict in the first merge has to be settled before the shared branch can be merged on
      // top.
      if (conflict || !withShared || mainAhead === 0) return conflict;
      const shared = await teamGit.defaultBranch(folder);
      return merge(repo, place, shared, `Merge ${shared} into ${branch}`);
    });
  }

  async function merge(
    repo: HeldRepository,
    place: Branch,
    from: string,
    title: string,
  ): Promise<Conflict | null> {
    const { folder, branch } = place;
    const merged = await onceSaved(repo, BEFORE_SYNC, () =>
      teamGit.mergeIn(repo, onGithub(from), title),
    );
    if (merged.kind !== "conflict") return null;
    // Failing to read these details must not hide the conflict, so each has a fallback, for an
    // empty text as well.
    const conflict = await teamGit.conflict(folder).catch(() => null);
    return {
      kind: "conflict",
      files: merged.files,
      from: conflict?.from || from,
      person: conflict?.person || t("main.team.aTeammate"),
      into: conflict?.into || branch,
    };
  }

  return sync;
}

function failed(why: Parameters<typeof t>[0]): SyncResult {
  return { kind: "failed", why: t(why) };
}
