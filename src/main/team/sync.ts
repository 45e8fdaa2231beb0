import type { SyncResult } from "../../../shared/contract/team";
import { t } from "../../../shared/texts/lookup";
import type { Checkpoints } from "../history/checkpoints";
import { onGithub } from "./branch-names";
import { failureDetail, sentenceOf } from "./failure-detail";
import { TeamError } from "./team-error";
import type { TeamGit } from "./team-git";
import type { TeamWork } from "./team-work";

const MOST_ATTEMPTS = 2;

type Needs = {
  teamGit: TeamGit;
  checkpoints: Pick<Checkpoints, "writing">;
  work: TeamWork;
  token: () => Promise<string | null>;
};
type Branch = { folder: string; branch: string; shared: string; withShared: boolean };
type Conflict = Extract<SyncResult, { kind: "conflict" }>;

/** Brings a branch in step with the team, without ever forcing anything. Whatever fails is an answer. */
export function createSync({ teamGit, checkpoints, work, token }: Needs) {
  async function sync(folder: string, withShared: boolean): Promise<SyncResult> {
    const [isMerging, origin, branch, shared] = await Promise.all([
      work.isMerging(folder),
      teamGit.remote(folder).catch(() => null),
      teamGit.currentBranch(folder).catch(() => null),
      teamGit.defaultBranch(folder).catch(() => "main"),
    ]);
    if (isMerging) return failed("main.team.finishTheMergeFirst");
    if (!origin) return failed("main.team.notOnGithubYet");
    if (branch === null) return failed("main.team.onlyOnABranch");

    try {
      await work.saveUnsaved(folder, "Unsaved work before syncing");
      const isSent = origin.github !== null;
      return await exchange({ folder, branch, shared, withShared }, isSent);
    } catch (cause) {
      const why = sentenceOf(cause, t("main.team.syncStopped"));
      const detail = failureDetail(cause, await token());
      return { kind: "failed", why, ...(detail && { detail }) };
    }
  }

  async function exchange(place: Branch, isSent: boolean): Promise<SyncResult> {
    const { folder, branch } = place;
    for (let attempt = 1; attempt <= MOST_ATTEMPTS; attempt++) {
      await teamGit.fetchOrigin(folder);
      const brought = await bringIn(place);
      if (typeof brought !== "number") return brought;
      const done = { kind: "done", broughtIn: brought } as const;
      if (!isSent) return { ...done, sent: 0 };

      const { ahead: sent, upstream } = await teamGit.counts(folder, branch);
      if (upstream && sent === 0) return { ...done, sent };
      const outcome = await teamGit.push(folder, branch);
      if (outcome === "pushed") return { ...done, sent };
      if (outcome === "protected") return { kind: "protected" };
    }
    return failed("main.team.teammateSending");
  }

  /** Gives how many versions came in, or what they are in conflict with. */
  async function bringIn(place: Branch): Promise<number | Conflict> {
    const { folder, branch, shared } = place;
    const { behind, mainAhead } = await teamGit.counts(folder, branch);
    const fromShared = place.withShared ? mainAhead : 0;
    if (behind + fromShared === 0) return 0;

    return checkpoints.writing(folder, async () => {
      // Asking GitHub can take minutes, in which an assistant may have gone to another branch.
      if ((await teamGit.currentBranch(folder)) !== branch) {
        throw new TeamError("failed", t("main.team.syncStopped"));
      }
      return (
        (behind > 0 && (await merge(place, branch, `Merge the team's work on ${branch}`))) ||
        (fromShared > 0 && (await merge(place, shared, `Merge ${shared} into ${branch}`))) ||
        behind + fromShared
      );
    });
  }

  /** Null when all went well. */
  async function merge(place: Branch, from: string, title: string): Promise<Conflict | null> {
    const { folder, branch } = place;
    const merged = await teamGit.mergeIn(folder, onGithub(from), title);
    if (merged.kind !== "conflict") return null;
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
