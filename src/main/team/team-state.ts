import type { MergeConflict, TeamState } from "../../../shared/contract/team";
import { t } from "../../../shared/texts/lookup";
import type { BranchPull } from "./branch-pull";
import type { Counts } from "./branches";
import { sentenceOf } from "./failure-detail";
import type { GithubAddresses } from "./github-address";
import type { OneAtATime } from "./one-at-a-time";
import type { Origin } from "./origin";
import { nullUnlessRefused } from "./team-error";
import type { TeamGit } from "./team-git";

const FETCH_EVERY_MS = 30_000;
const NO_COUNTS: Counts = { ahead: 0, behind: 0, mainAhead: 0, upstream: false };

/** Of a project's looks at its team's versions. */
type Looks = {
  /** By the computer's running time. */
  triedAt: number;
  checkedAt: string | null;
  problem: string | null;
  hasIdentity: boolean;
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
export function createTeamStates(needs: Needs) {
  const { teamGit, addresses, branchPull, inTheBackground, isConnected, setIdentity } = needs;
  const projects = new Map<string, Looks>();

  function looksOf(projectId: string): Looks {
    const nothing = { triedAt: -FETCH_EVERY_MS, checkedAt: null, problem: null };
    const looks = projects.get(projectId) ?? { ...nothing, hasIdentity: false };
    projects.set(projectId, looks);
    return looks;
  }

  /** Gives what is known at once. With `ask` it also asks what is new. */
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
    if (ask) {
      if (withPull) news.push(branchPull.ask(projectId, onGithub, branch));
      const canFetch = origin !== null && (connected || origin.github === null);
      const isDue = performance.now() - looks.triedAt >= FETCH_EVERY_MS;
      if (isDue && canFetch && !conflict) news.push(fetch(looks, folder));
      if (isDue && connected && branch !== null && !looks.hasIdentity)
        news.push(identify(looks, folder));
    }

    const [counts, pull] = await Promise.all([
      origin && branch !== null ? teamGit.counts(folder, branch).catch(() => NO_COUNTS) : NO_COUNTS,
      withPull ? branchPull.read(projectId, branch) : null,
    ]);
    // What came after a merge is in no pull request yet.
    const isPast =
      pull?.pr.kind === "merged" &&
      branch !== null &&
      (await teamGit.wentOnAfter(folder, branch, pull.headSha).catch(() => false));
    const localOnly =
      branch !== null && counts.ahead > 0
        ? await teamGit.localOnly(folder, branch).catch(() => [])
        : [];
    return {
      state: {
        connected,
        ...placeOf(origin),
        branch: branch ?? "",
        defaultBranch,
        ...counts,
        localOnly,
        conflict,
        pr: pull && !isPast ? pull.pr : { kind: "none" },
        checkedAt: looks.checkedAt,
        problem: pull?.problem ?? looks.problem,
      },
      news: news.length > 0 ? Promise.all(news) : null,
    };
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
    const before = looks.triedAt;
    looks.triedAt = performance.now();
    try {
      const isDone = await inTheBackground(folder, (signal) => teamGit.fetchOrigin(folder, signal));
      if (isDone) reach(looks);
      else looks.triedAt = before;
    } catch (cause) {
      looks.problem = sentenceOf(cause);
    }
  }

  async function identify(looks: Looks, folder: string): Promise<void> {
    looks.hasIdentity = await setIdentity(folder);
  }

  function reach(looks: Looks): void {
    looks.triedAt = performance.now();
    looks.checkedAt = new Date().toISOString();
    looks.problem = null;
  }

  return {
    read,
    /** To be called by whoever has just fetched from the team's versions or sent to them. */
    reached: (projectId: string) => reach(looksOf(projectId)),
    forget(projectId: string) {
      projects.delete(projectId);
      branchPull.forget(projectId);
    },
  };
}
