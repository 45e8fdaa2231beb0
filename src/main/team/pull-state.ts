/*
 * Judges a pull request from GitHub's data and its reviews, as a full state for the branch at hand
 * and as a short pill for the menu. pullForBranch picks the pull request; prStateFor and pillFor
 * then judge it. Both take their reviews from standingReviews, so the two views agree on whose
 * verdict still counts. Nothing is stored or fetched here.
 */
import type { BranchPill, PrState } from "../../../shared/contract/team";
import { t } from "../../../shared/texts/lookup";
import type { Pull, PullDetail, Review } from "../providers/pull-request";

/**
 * Only these replace a reviewer's earlier verdict. DISMISSED is among them so that it takes the
 * place of an approval or a request for changes and then counts as neither.
 */
const DECIDING = ["APPROVED", "CHANGES_REQUESTED", "DISMISSED"];
/** What GitHub calls a pull request that nothing keeps from being merged. */
const MERGEABLE_STATES = ["clean", "unstable", "has_hooks"];
const MOST_OF_WHAT_THEY_SAID = 120;

/** Of the branch's pull requests the one that changed last. Those from copies of others don't count. */
export function pullForBranch(
  pulls: readonly Pull[],
  branch: string,
  repository: string | null,
): Pull | null {
  if (repository === null) return null;
  // A copy can have a branch of the same name, so the repository must match too. A pull request
  // whose headRepo is missing matches nothing.
  const own = pulls.filter(
    ({ head, headRepo }) => head === branch && headRepo?.toLowerCase() === repository.toLowerCase(),
  );
  return own.reduce<Pull | null>(
    (latest, pull) => (latest && latest.updatedAt >= pull.updatedAt ? latest : pull),
    null,
  );
}

/** Who has looked at it, and what each of them thinks by now. A remark decides nothing. */
function standingReviews(reviews: readonly Review[]) {
  // The filter makes a new array, so the sort leaves the caller's list as it is. Oldest first
  // matters: below, a later verdict overwrites an earlier one.
  const handedIn = reviews
    .filter(({ state }) => state !== "PENDING")
    .sort((one, other) => (one.at < other.at ? -1 : one.at > other.at ? 1 : 0));
  const standing = new Map<string, Review>();
  for (const review of handedIn) {
    if (DECIDING.includes(review.state)) standing.set(review.user, review);
  }
  // A Map keeps a user's first position when the value is replaced. If ben approves, ana asks for
  // changes and ben then does too, ben still comes first and is the one prStateFor names.
  return {
    reviewers: [...new Set(handedIn.map(({ user }) => user))],
    standing: [...standing.values()],
  };
}

/** The first rule that holds decides. */
export function prStateFor(pull: PullDetail | null, reviews: readonly Review[]): PrState {
  if (!pull) return { kind: "none" };
  const { number, url, mergeable, mergeableState } = pull;
  const place = { number, url };
  if (pull.merged) return { kind: "merged", ...place };

  const { reviewers, standing } = standingReviews(reviews);
  const asksForMore = standing.find(({ state }) => state === "CHANGES_REQUESTED");
  if (asksForMore) {
    const { user: by, body } = asksForMore;
    return { kind: "changes", ...place, by, said: firstLine(body) };
  }

  const approvals = standing.filter(({ state }) => state === "APPROVED");
  const blocked = { kind: "blocked", ...place, conflicts: false } as const;
  if (mergeableState === "dirty") {
    const why = t("main.team.pr.conflicts");
    return { ...blocked, why, conflicts: true, reason: "conflicts" };
  }
  if (mergeableState === "blocked") {
    return approvals.length === 0
      ? { ...blocked, why: t("main.team.pr.needsApproval"), reason: "approval" }
      : { ...blocked, why: t("main.team.pr.waiting"), reason: "waiting" };
  }
  if (mergeableState === "behind") {
    return { ...blocked, why: t("main.team.pr.behind"), reason: "behind" };
  }
  // GitHub gives null for mergeable while it is still working it out; that falls through to
  // waiting. No approval is needed to get in here, so by can be null.
  if (mergeable === true && MERGEABLE_STATES.includes(mergeableState)) {
    const latest = approvals.reduce<Review | null>(
      (last, review) => (last && last.at > review.at ? last : review),
      null,
    );
    return { kind: "approved", ...place, by: latest?.user ?? null };
  }
  return { kind: "waiting", ...place, reviewers };
}

/** For the menu of branches. */
export function pillFor(pull: Pull | null, reviews: readonly Review[]): BranchPill {
  if (!pull) return "none";
  if (pull.merged) return "merged";
  if (pull.state !== "open") return "none";
  const { standing } = standingReviews(reviews);
  if (standing.some(({ state }) => state === "CHANGES_REQUESTED")) return "changes";
  return standing.some(({ state }) => state === "APPROVED") ? "approved" : "review";
}

/**
 * Leading blank lines are skipped: "\n  Shorter \nmore" gives "Shorter". A text with nothing in it
 * gives "".
 */
function firstLine(text: string): string {
  const lines = text.split(/\r?\n/).map((line) => line.trim());
  return (lines.find(Boolean) ?? "").slice(0, MOST_OF_WHAT_THEY_SAID);
}
