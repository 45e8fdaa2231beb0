/*
 * Opens a pull request for the current branch, or has GitHub merge the open one and then follows
 * that merge in the local folder. Both ways start from the GitHub repository and from the current
 * and shared branches, and both refuse with a `TeamError` while nothing has happened on GitHub
 * yet. Once GitHub has merged, failures are no longer thrown but returned beside `merged: true`,
 * so that a caller cannot take a finished merge for a failed one. `learn` is told of each new
 * state right after GitHub's answer.
 */
import type { SyncResult } from "../../../shared/contract/team";
import { t } from "../../../shared/texts/lookup";
import type { Checkpoints } from "../history/checkpoints";
import type { GithubClient } from "../providers/github-client";
import type { Pull } from "../providers/pull-request";
import { onGithub } from "./branch-names";
import { sentenceOf } from "./failure-detail";
import { onceSaved } from "./once-saved";
import { pullForBranch } from "./pull-state";
import { TeamError } from "./team-error";
import type { TeamGit } from "./team-git";
import type { Place, TeamWork } from "./team-work";

const BEFORE_SWITCHING = "Unsaved work before switching branches";

type Needs = {
  teamGit: TeamGit;
  checkpoints: Pick<Checkpoints, "keepUnsaved" | "writing">;
  github: GithubClient;
  work: TeamWork;
  sync: (place: Place, withShared: boolean) => Promise<SyncResult>;
  /** Hears what GitHub has done, before its own list has it. */
  learn: (projectId: string, pull: Pull) => void;
};
/** `trouble` is what kept the merged work from coming in here, on top of a merge that did happen. */
export type Merged = { merged: boolean; message: string; trouble?: unknown };

/** Has GitHub take a branch into the one that the team shares, by the team's own rules. */
export function createPullRequests(needs: Needs) {
  const { teamGit, checkpoints, github, work, sync, learn } = needs;

  async function create(place: Place, title: string, body: string) {
    const { projectId, folder } = place;
    const { owner, name } = await work.requireGithub(folder);
    const [branch, shared] = await Promise.all([
      teamGit.currentBranch(folder),
      teamGit.defaultBranch(folder),
    ]);
    // A null branch means that no branch is checked out, so there is nothing to propose.
    if (branch === null || branch === shared) {
      throw new TeamError("failed", t("main.team.notFromTheSharedBranch", { main: shared }));
    }

    // GitHub compares what it has itself, so local versions must be sent before the pull request
    // is made. The three outcomes below end the attempt; after any other, it goes on.
    const synced = await sync(place, false);
    if (synced.kind === "conflict") {
      throw new TeamError("failed", t("main.team.finishTheMergeFirst"));
    }
    if (synced.kind === "failed") {
      throw new TeamError("failed", synced.why, { said: synced.detail });
    }
    if (synced.kind === "protected") {
      throw new TeamError("failed", t("main.team.githubDidNotTakeIt"));
    }
    // Checked after the sync and against GitHub's copy of the shared branch, since the local one
    // may lag behind.
    if (!(await teamGit.wentOnAfter(folder, branch, onGithub(shared)))) {
      throw new TeamError("failed", t("main.team.nothingNewOnBranch"));
    }
    const pull = await github.createPull(owner, name, { head: branch, base: shared, title, body });
    learn(projectId, pull);
    return { number: pull.number, url: pull.url };
  }

  async function merge({ projectId, folder }: Place): Promise<Merged> {
    const { owner, name } = await work.requireGithub(folder);
    const [branch, main] = await Promise.all([
      teamGit.currentBranch(folder),
      teamGit.defaultBranch(folder),
    ]);
    // Without a current branch GitHub is not asked at all, and the empty list leads to the same
    // refusal as a branch without an open pull request.
    const pulls = branch === null ? [] : await github.listPulls(owner, name);
    const pull = branch && pullForBranch(pulls, branch, `${owner}/${name}`);
    if (!pull || pull.merged || pull.state !== "open") {
      throw new TeamError("failed", t("main.team.noOpenPullRequest"));
    }

    await work.refuseDuringAMerge(folder);
    await checkpoints.keepUnsaved(folder, "Unsaved work before merging");
    // This has to follow the saving: a version just made by it is not on GitHub yet and would be
    // missing from the merge. The second check catches files written since the saving.
    const notSent = await teamGit.localOnly(folder, branch);
    if (notSent.length > 0 || (await teamGit.hasUnsavedWork(folder))) {
      throw new TeamError("failed", t("main.team.syncBeforeMerging"));
    }

    // The commit goes along so that GitHub can refuse if the branch has moved on since the list
    // was read.
    const answer = await github.mergePull(owner, name, pull.number, pull.headSha);
    if (!answer.merged) return { merged: false, message: whyNotMerged(answer.message) };
    // From here on the merge has happened, whatever else goes wrong.
    learn(projectId, { ...pull, merged: true });
    try {
      const isHere = await followMerge(folder, branch, main);
      const message = t(isHere ? "main.team.mergedInto" : "main.team.mergedSyncToBringIn", {
        main,
      });
      // True even where `followMerge` gave false; only the message then asks for a Sync.
      return { merged: true, message };
    } catch (trouble) {
      const then = sentenceOf(trouble, t("main.team.syncToBringIn", { main }));
      return { merged: true, message: t("main.team.mergedOnGithubThen", { main, then }), trouble };
    }
  }

  /** Moves onto the shared branch and brings in what was merged. False where that needs a Sync. */
  async function followMerge(folder: string, branch: string, shared: string): Promise<boolean> {
    // Saved once before the fetch, which leaves time for a running app to write again. That is why
    // the switch below goes through `onceSaved` as well.
    await checkpoints.keepUnsaved(folder, BEFORE_SWITCHING);
    await teamGit.fetchOrigin(folder);
    return checkpoints.writing(folder, async (repo) => {
      // Asking GitHub can take minutes, in which an assistant may have gone to another branch.
      if ((await teamGit.currentBranch(folder)) !== branch) return false;
      // Tried up to five times, saving in between, as long as unsaved work is what stands in the
      // way. Any other failure is thrown and ends up as `trouble` in `merge`.
      await onceSaved(repo, BEFORE_SWITCHING, () => teamGit.switchTo(repo, shared));
      // When the local shared branch has versions of its own, it cannot simply move forward. The
      // folder is then already on the shared branch, but the merged work is not in it.
      return (await teamGit.fastForward(repo, onGithub(shared))) !== "diverged";
    });
  }

  return { create, merge };
}

/**
 * Turns GitHub's refusal into a sentence for the owner. The first match wins, so a text that names
 * both a changed head branch and a rule counts as changed. The word boundaries keep "shared" from
 * being read as "sha". A text that fits no pattern is passed on as it is.
 */
function whyNotMerged(said: string): string {
  if (said === "") return t("main.team.githubDidNotMerge");
  if (/head branch was modified|\bsha\b/i.test(said)) return t("main.team.changedSinceReviewed");
  if (/repository|rule/i.test(said)) return t("main.team.githubRulesSayNotYet");
  return said;
}
