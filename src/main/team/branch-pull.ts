import { setTimeout as pause } from "node:timers/promises";
import type { PrState } from "../../../shared/contract/team";
import type { GithubClient } from "../providers/github-client";
import type { PullDetail, Review } from "../providers/pull-request";
import { sentenceOf } from "./failure-detail";
import type { GithubRemote } from "./github-address";
import { prStateFor, pullForBranch } from "./pull-state";

/** Whoever looks at a branch for the first time gets GitHub's answer at once when it comes this soon. */
const FIRST_ANSWER_MS = 1000;
const LOOKS_UNTIL_SETTLED = 5;
const BETWEEN_LOOKS_MS = 700;

type Known = {
  branch: string;
  pull: PullDetail | null;
  reviews: Review[];
  isKnown: boolean;
  problem: string | null;
  answer: Promise<void>;
};
export type BranchPull = ReturnType<typeof createBranchPull>;

/** The pull request of the branch that each project is on, as GitHub told it last. */
export function createBranchPull(
  github: Pick<GithubClient, "listPulls" | "getPull" | "listReviews">,
) {
  const projects = new Map<string, Known>();

  /** Asks GitHub anew. Resolves when it has answered. */
  function ask(projectId: string, remote: GithubRemote, branch: string): Promise<void> {
    const before = projects.get(projectId);
    const nothing = { branch, pull: null, reviews: [], isKnown: false, problem: null };
    const known: Known = {
      ...(before?.branch === branch ? before : nothing),
      answer: Promise.resolve(),
    };
    projects.set(projectId, known);
    known.answer = lookUp(known, remote).catch((cause) => {
      known.problem = sentenceOf(cause);
    });
    return known.answer;
  }

  async function lookUp(known: Known, { owner, name }: GithubRemote): Promise<void> {
    const pulls = await github.listPulls(owner, name);
    const found = pullForBranch(pulls, known.branch, `${owner}/${name}`);
    if (!found) {
      Object.assign(known, { pull: null, reviews: [], isKnown: true, problem: null });
      return;
    }
    for (let look = 1; look <= LOOKS_UNTIL_SETTLED; look++) {
      const [pull, reviews] = await Promise.all([
        github.getPull(owner, name, found.number),
        github.listReviews(owner, name, found.number),
      ]);
      Object.assign(known, { pull, reviews, isKnown: true, problem: null });
      // Only when asked does GitHub work out whether it can be merged.
      const isSettled = pull.mergeable !== null || pull.mergeableState !== "unknown";
      if (isSettled || pull.merged || pull.state !== "open") return;
      await pause(BETWEEN_LOOKS_MS, undefined, { ref: false });
    }
  }

  async function read(
    projectId: string,
    branch: string,
  ): Promise<{ pr: PrState; headSha: string; problem: string | null }> {
    const known = projects.get(projectId);
    if (known?.branch !== branch) return { pr: { kind: "none" }, headSha: "", problem: null };
    if (!known.isKnown) {
      await Promise.race([known.answer, pause(FIRST_ANSWER_MS, undefined, { ref: false })]);
    }
    const { pull, reviews, problem } = known;
    return { pr: prStateFor(pull, reviews), headSha: pull?.headSha ?? "", problem };
  }

  return {
    ask,
    read,
    /** To be called when the pull request is another than before. */
    forget: (projectId: string) => void projects.delete(projectId),
  };
}
