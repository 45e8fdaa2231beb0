import type { PrState, TeamState } from "../../../../shared/contract/team";
import { t } from "../../../../shared/texts/lookup";
import type { IconName } from "../../../widgets/icon-paths";

export type JourneyStep = {
  icon: IconName;
  label: string;
  mark: "done" | "now" | "wait" | "todo";
  /** Empty where there is nothing to say. */
  sub: string;
};
type Step = Pick<JourneyStep, "mark" | "sub">;

/**
 * For a step that is not reached yet, or of which nothing is known.
 */
const TODO: Step = { mark: "todo", sub: "" };

/** The way of the current branch into the shared one; null where there is no such way. */
export function journeyFor({ remote, branch, defaultBranch, pr }: TeamState) {
  // An empty branch name means that Git stands on no branch, so there is nothing to follow.
  if (remote !== "github" || branch === defaultBranch || branch === "") return null;
  const [review, merged] = reviewAndMerged(pr, defaultBranch);
  return [
    { icon: "branch", label: t("screens-more.team.journey.branch"), mark: "done", sub: branch },
    { icon: "pr", label: t("screens-more.team.journey.pr"), ...pullStep(pr) },
    { icon: "eye", label: t("screens-more.team.journey.review"), ...review },
    { icon: "merge", label: t("screens-more.team.journey.merged"), ...merged },
  ] satisfies JourneyStep[];
}

function pullStep(pr: PrState): Step {
  if (pr.kind !== "none") return { mark: "done", sub: `#${pr.number}` };
  // While it is unknown whether a pull request exists, the step must not claim that none was
  // created. No step is due then.
  return pr.isUnknown ? TODO : { mark: "now", sub: t("screens-more.team.sub.notCreated") };
}

function reviewAndMerged(pr: PrState, shared: string): [review: Step, merged: Step] {
  const approved: Step = { mark: "done", sub: t("screens-more.team.sub.approved") };
  switch (pr.kind) {
    case "none":
      return [TODO, TODO];
    case "waiting":
      return [{ mark: "wait", sub: t("screens-more.team.sub.waiting") }, TODO];
    case "changes":
      return [{ mark: "wait", sub: t("screens-more.team.sub.changes") }, TODO];
    case "blocked":
      return [{ mark: "wait", sub: blockedReviewShort(pr.reason, shared) }, TODO];
    case "approved":
      return [approved, { mark: "now", sub: t("screens-more.team.sub.ready") }];
    case "merged":
      // Merged counts as reviewed too, so the review step reads as approved whether or not
      // somebody approved it.
      return [approved, { mark: "done", sub: t("screens-more.team.sub.into", { branch: shared }) }];
  }
}

/**
 * Short words for the review step; the full `why` of a blocked pull request is shown by the next
 * step instead.
 */
function blockedReviewShort(
  reason: Extract<PrState, { kind: "blocked" }>["reason"],
  branch: string,
) {
  switch (reason) {
    case "conflicts":
      return t("screens-more.team.sub.conflicts", { branch });
    case "approval":
      return t("screens-more.team.sub.approval");
    case "waiting":
      return t("screens-more.team.sub.waitingGitHub");
    case "behind":
      return t("screens-more.team.sub.behind", { branch });
  }
}
