import { setTimeout as pause } from "node:timers/promises";
import type { GithubClient } from "../providers/github-client";
import type { Pull, PullDetail, Review } from "../providers/pull-request";
import type { GithubRemote } from "./github-address";
import { pullForBranch } from "./pull-state";

/** Whoever looks at a branch for the first time gets GitHub's answer at once when it comes this soon. */
const FIRST_ANSWER_MS = 1000;
const LOOKS_UNTIL_SETTLED = 5;
const BETWEEN_LOOKS_MS = 700;

export type PullTold = {
  pull: PullDetail | null;
  reviews: Review[];
  /** GitHub has told it, or done it when it was asked to. */
  isKnown: boolean;
  /** What kept GitHub from telling more. */
  failure: unknown;
};
type Known = PullTold & {
  branch: string;
  /** GitHub has done it, and may not have it in its list yet. */
  isNew: boolean;
  /** Null until GitHub is asked how it is now. */
  answer: Promise<void> | null;
  isAnswered: boolean;
};
const NOTHING = { pull: null, reviews: [], failure: null, isKnown: false, isNew: false };
const NOT_ASKED = { answer: null, isAnswered: false };

export type BranchPull = ReturnType<typeof createBranchPull>;

/** The pull request of the branch that each project is on, as GitHub told it last. */
export function createBranchPull(
  github: Pick<GithubClient, "listPulls" | "getPull" | "listReviews">,
) {
  const projects = new Map<string, Known>();

  function of(projectId: string, branch: string): Known {
    const known = projects.get(projectId);
    return known?.branch === branch ? known : { branch, ...NOTHING, ...NOT_ASKED };
  }

  /** Asks GitHub anew, unless it is about to answer. Resolves when it has. */
  function ask(projectId: string, remote: GithubRemote, branch: string): Promise<void> {
    const before = of(projectId, branch);
    if (before.answer && !before.isAnswered) return before.answer;
    const known = { ...before, isAnswered: false };
    projects.set(projectId, known);
    known.answer = lookUp(known, remote)
      .catch((failure) => {
        known.failure = failure;
      })
      .finally(() => {
        known.isAnswered = true;
      });
    return known.answer;
  }

  async function lookUp(known: Known, { owner, name }: GithubRemote): Promise<void> {
    const pulls = await github.listPulls(owner, name);
    const found = pullForBranch(pulls, known.branch, `${owner}/${name}`);
    if (!found) {
      if (!known.isNew) Object.assign(known, NOTHING, { isKnown: true });
      return;
    }
    for (let look = 1; look <= LOOKS_UNTIL_SETTLED; look++) {
      const [pull, reviews] = await Promise.all([
        github.getPull(owner, name, found.number),
        github.listReviews(owner, name, found.number),
      ]);
      Object.assign(known, NOTHING, { pull, reviews, isKnown: true });
      // Only when asked does GitHub work out whether it can be merged.
      const isSettled = pull.mergeable !== null || pull.mergeableState !== "unknown";
      if (isSettled || pull.merged || pull.state !== "open") return;
      await pause(BETWEEN_LOOKS_MS, undefined, { ref: false });
    }
  }

  async function read(projectId: string, branch: string): Promise<PullTold> {
    const known = of(projectId, branch);
    if (!known.isKnown) {
      await Promise.race([known.answer, pause(FIRST_ANSWER_MS, undefined, { ref: false })]);
    }
    return known;
  }

  return {
    ask,
    read,
    isKnown: (projectId: string, branch: string) => of(projectId, branch).isKnown,
    /** Whether GitHub was asked since something has changed. */
    isAsked: (projectId: string, branch: string) => of(projectId, branch).answer !== null,
    /** To be called after whatever GitHub may see in another light. */
    hasChanged(projectId: string): void {
      const known = projects.get(projectId);
      if (known) projects.set(projectId, { ...known, ...NOT_ASKED });
    },
    /** To be called with what GitHub has just done. */
    learn(projectId: string, pull: Pull): void {
      const news = { pull: { ...pull, mergeable: null, mergeableState: "unknown" }, isKnown: true };
      projects.set(projectId, {
        branch: pull.head,
        ...NOTHING,
        ...NOT_ASKED,
        ...news,
        isNew: true,
      });
    },
    forget: (projectId: string) => void projects.delete(projectId),
  };
}
