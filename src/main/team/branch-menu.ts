/*
 * Collects a folder's branches from git and their pull requests and reviews from GitHub, then lets
 * groupBranches arrange them. Git is asked everything at once; the token, the pull requests and
 * the reviews follow in turn, as each step needs the one before. A failed git or GitHub request
 * becomes a default value, so the menu still appears.
 */
import type { TeamBranches } from "../../../shared/contract/team";
import type { ReadToken } from "../credentials/area";
import type { GithubClient } from "../providers/github-client";
import type { Review } from "../providers/pull-request";
import { groupBranches } from "./group-branches";
import { pullForBranch } from "./pull-state";
import type { TeamGit } from "./team-git";

/**
 * Each open pull request costs a request of its own, and all are sent together.
 */
const MOST_REVIEWS_ASKED = 20;

type Needs = {
  teamGit: TeamGit;
  github: Pick<GithubClient, "listPulls" | "listReviews">;
  token: ReadToken;
};

/** Reads the branches of a folder, with where their pull requests stand as far as GitHub tells. */
export function createBranchMenu({ teamGit, github, token }: Needs) {
  return async function readMenu(folder: string): Promise<TeamBranches> {
    // Each question catches its own failure, since one rejection would lose all five answers.
    const [branches, current, shared, me, origin] = await Promise.all([
      teamGit.branches(folder).catch(() => []),
      teamGit.currentBranch(folder).catch(() => null),
      teamGit.defaultBranch(folder).catch(() => "main"),
      teamGit.myName(folder).catch(() => null),
      teamGit.remote(folder).catch(() => null),
    ]);
    const { owner = "", name = "" } = origin?.github ?? {};
    const repository = origin?.github ? `${owner}/${name}` : null;
    const isConnected = repository !== null && (await token({ askAgain: false })) !== null;
    // What is not on GitHub has none.
    const nobodyTells = repository === null ? [] : null;
    // Null means that GitHub could not be asked or did not answer; an empty list means that there
    // are none.
    const pulls = isConnected ? await github.listPulls(owner, name).catch(() => null) : nobodyTells;

    const open = branches
      .map((branch) => pullForBranch(pulls ?? [], branch.name, repository))
      .filter((pull) => pull?.state === "open" && !pull.merged)
      .slice(0, MOST_REVIEWS_ASKED);
    const reviews = new Map<number, Review[]>();
    await Promise.all(
      open.map(async (pull) => {
        // A failed request is kept as an empty list, while a pull request beyond the limit has no
        // entry.
        const found = pull && (await github.listReviews(owner, name, pull.number).catch(() => []));
        if (found) reviews.set(pull.number, found);
      }),
    );
    const known = { branches, pulls, reviews, me, shared, repository };
    return groupBranches({ ...known, current: current ?? "" });
  };
}
