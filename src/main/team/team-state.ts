import type { MergeConflict, PrState, TeamState } from "../../../shared/contract/team";
import { t } from "../../../shared/texts/lookup";
import type { BranchPull, PullTold } from "./branch-pull";
import type { Counts } from "./branches";
import { sentenceOf } from "./failure-detail";
import type { GithubAddresses } from "./github-address";
import type { OneAtATime } from "./one-at-a-time";
import type { Origin } from "./origin";
import { prStateFor } from "./pull-state";
import { isRefusedToken, nullUnlessRefused } from "./team-error";
import type { TeamGit } from "./team-git";

const FETCH_EVERY_MS = 30_000;
const NO_COUNTS: Counts = { ahead: 0, behind: 0, mainAhead: 0, upstream: false };

/** Of a project's looks at its team's versions. */
type Looks = {
  /** The one under way. */
  fetching: Promise<void> | null;
  /** By the computer's running time. */
  lastFetchTry: number;
  checkedAt: string | null;
  /** What kept the last one from GitHub's answer; null when nothing did. */
  fetchFailure: unknown;
  /** GitHub no longer takes the token. */
  isRefused: boolean;
  identityDone: boolean;
};
type Needs = {
  teamGit: TeamGit;
  addresses: Pick<GithubAddresses, "web">;
  branchPull: BranchPull;
  inTheBackground: OneAtATime["inTheBackground"];
  /** Whether GitHub is connected, without asking the owner to unlock anything. */
  isConnected: () => Promise<boolean>;
  /** Whether the folder's versions carry the owner's name from now on. */
  setIdentity: (folder: string) => Promise<boolean>;
};
type Reading = {
  state: Omit<TeamState, "failure">;
  /** Resolves when everybody who was asked for news has answered; null when nobody was. */
  news: Promise<unknown> | null;
};

/** Tells where each project stands with its team. Whatever can't be read is left out. */
export function createTeamState(needs: Needs) {
  const { teamGit, addresses, branchPull, inTheBackground, isConnected, setIdentity } = needs;
  const projects = new Map<string, Looks>();

  function looksOf(projectId: string): Looks {
    const nothing = {
      fetching: null,
      lastFetchTry: -FETCH_EVERY_MS,
      checkedAt: null,
      fetchFailure: null,
    };
    const looks = projects.get(projectId) ?? { ...nothing, isRefused: false, identityDone: false };
    projects.set(projectId, looks);
    return looks;
  }

  /** Gives what is known at once, and asks what is new: with `ask`, or when something has changed. */
  async function read(projectId: string, folder: string, ask: boolean): Promise<Reading> {
    const looks = looksOf(projectId);
    const [connected, origin, branch, defaultBranch, conflict] = await Promise.all([
      isConnected(),
      teamGit.remote(folder).catch(nullUnlessRefused),
      teamGit.currentBranch(folder).catch(() => null),
      teamGit.defaultBranch(folder).catch(() => "main"),
      readConflict(folder),
    ]);
    const onGithub = connected ? (origin?.github ?? null) : null;
    const withPull = onGithub !== null && branch !== null && branch !== defaultBranch;

    const news: Promise<unknown>[] = [];
    const isPullDue = withPull && (ask || !branchPull.isAsked(projectId, branch));
    // Whoever looks at a branch for the first time may get the answer at once.
    const isNew = isPullDue && !branchPull.isKnown(projectId, branch);
    if (isNew) news.push(branchPull.ask(projectId, onGithub, branch));

    const [counts, pull] = await Promise.all([
      origin && branch !== null ? teamGit.counts(folder, branch).catch(() => NO_COUNTS) : NO_COUNTS,
      withPull ? branchPull.read(projectId, branch) : null,
    ]);
    const localOnly =
      branch !== null && counts.ahead > 0
        ? await teamGit.localOnly(folder, branch).catch(() => [])
        : [];
    const failure = pull?.failure ?? looks.fetchFailure;
    const state: Reading["state"] = {
      connected,
      ...placeOf(origin),
      branch: branch ?? "",
      defaultBranch,
      ...counts,
      localOnly,
      conflict,
      pr: branch !== null && pull ? await prState(folder, branch, pull, counts) : { kind: "none" },
      checkedAt: looks.checkedAt,
      problem: failure === null ? null : sentenceOf(failure),
      signedOut: connected && (looks.isRefused || isRefusedToken(pull?.failure)),
    };

    // Asked any earlier, the news could be in there already, and nobody would be told of them.
    if (isPullDue && !isNew) news.push(branchPull.ask(projectId, onGithub, branch));
    if (ask) {
      const canFetch = origin !== null && (connected || origin.github === null);
      // Connected again, GitHub may answer at once.
      const hasFailed = looks.isRefused || looks.fetchFailure !== null;
      const isDue = hasFailed || performance.now() - looks.lastFetchTry >= FETCH_EVERY_MS;
      if (isDue && canFetch && !conflict) {
        looks.fetching ??= fetch(looks, folder).finally(() => {
          looks.fetching = null;
        });
      }
      if (looks.fetching) news.push(looks.fetching);
      if (isDue && connected && branch !== null && !looks.identityDone) {
        news.push(identify(looks, folder));
      }
    }
    return { state, news: news.length > 0 ? Promise.all(news) : null };
  }

  /** GitHub speaks of the versions that it had when it was asked. */
  async function prState(
    folder: string,
    branch: string,
    { pull, reviews, isKnown }: PullTold,
    { ahead, mainAhead, upstream }: Counts,
  ): Promise<PrState> {
    if (!isKnown && upstream) return { kind: "none", isUnknown: true };
    const state = prStateFor(pull, reviews);
    if (!pull) return state;
    // What came after a merge is in no pull request yet.
    if (state.kind === "merged") {
      const isPast = await teamGit.wentOnAfter(folder, branch, pull.headSha).catch(() => false);
      return isPast ? { kind: "none" } : state;
    }
    const isForShared =
      state.kind === "blocked" && (state.reason === "conflicts" || state.reason === "behind");
    const hasShared = ahead === 0 && mainAhead === 0;
    if (!isForShared || !hasShared) return state;
    const isOfNow = await teamGit.endsWith(folder, branch, pull.headSha).catch(() => true);
    return isOfNow ? state : prStateFor({ ...pull, mergeable: null, mergeableState: "" }, reviews);
  }

  function placeOf(origin: Origin | null): Pick<TeamState, "remote" | "github"> {
    if (!origin) return { remote: "none", github: null };
    if (!origin.github) return { remote: "other", github: null };
    const { owner, name } = origin.github;
    const url = `${addresses.web}/${owner}/${name}`;
    return { remote: "github", github: { owner, name, url } };
  }

  async function readConflict(folder: string): Promise<MergeConflict | null> {
    const conflict = await teamGit.conflict(folder).catch(() => null);
    if (!conflict) return null;
    if (conflict.person === "") return { ...conflict, person: t("main.team.aTeammate") };
    const isMe = conflict.person === (await teamGit.myName(folder).catch(() => null));
    return isMe ? { ...conflict, person: t("main.team.yourOtherCopy") } : conflict;
  }

  async function fetch(looks: Looks, folder: string): Promise<void> {
    const before = looks.lastFetchTry;
    looks.lastFetchTry = performance.now();
    try {
      const isDone = await inTheBackground(folder, (signal) => teamGit.fetchOrigin(folder, signal));
      if (isDone) reach(looks);
      else looks.lastFetchTry = before;
    } catch (cause) {
      looks.fetchFailure = cause;
      looks.isRefused = isRefusedToken(cause);
    }
  }

  async function identify(looks: Looks, folder: string): Promise<void> {
    looks.identityDone = await setIdentity(folder);
  }

  function reach(looks: Looks): void {
    looks.lastFetchTry = performance.now();
    looks.checkedAt = new Date().toISOString();
    looks.fetchFailure = null;
    looks.isRefused = false;
  }

  return {
    read,
    /** To be called by whoever has just fetched from the team's versions or sent to them. */
    reached: (projectId: string) => reach(looksOf(projectId)),
    /** To be called with what kept somebody from that. */
    failed(projectId: string, cause: unknown) {
      if (isRefusedToken(cause)) looksOf(projectId).isRefused = true;
    },
    forget(projectId: string) {
      projects.delete(projectId);
      branchPull.forget(projectId);
    },
  };
}
