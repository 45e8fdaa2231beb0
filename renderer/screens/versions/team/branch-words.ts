/*
 * Turns the team state into a tone for the branch dot and branch menu rows into a pill and a line
 * of text. The functions keep no state: the same input gives the same tone, and the words come
 * from `t`. Tones are plain names, so the caller decides how they look.
 */
import type { BranchPill, BranchRow, TeamState } from "../../../../shared/contract/team";
import { t } from "../../../../shared/texts/lookup";
import { when } from "../../../when";

export type BranchTone = "good" | "attn" | "accent" | "muted";

/** How the current branch stands, before its menu is opened. */
export function branchDot(state: TeamState | undefined): BranchTone {
  if (!state) return "muted";
  const { conflict, remote, branch, defaultBranch, pr } = state;
  // A conflict comes before the remote and the branch, so it shows as "attn" even on the default
  // branch or without GitHub.
  if (conflict) return "attn";
  if (remote !== "github") return "muted";
  if (branch === defaultBranch) return "good";
  switch (pr.kind) {
    case "none":
      return "muted";
    case "waiting":
      return "accent";
    case "changes":
    case "blocked":
      return "attn";
    case "approved":
    case "merged":
      return "good";
  }
}

/** Null where there is nothing to say. */
export function pillFor(pill: BranchPill): { label: string; tone: BranchTone } | null {
  switch (pill) {
    case "unknown":
      return null;
    case "none":
      return { label: t("screens-more.team.pill.none"), tone: "muted" };
    case "review":
      return { label: t("screens-more.team.pill.review"), tone: "accent" };
    case "changes":
      return { label: t("screens-more.team.sub.changes"), tone: "attn" };
    case "approved":
      return { label: t("screens-more.team.sub.approved"), tone: "good" };
    case "merged":
      return { label: t("screens-more.team.journey.merged"), tone: "good" };
  }
}

/** The line under a branch's name; empty where nothing is known. */
export function branchSubLine({ author, when: at, notOnGitHub }: BranchRow, now: number): string {
  if (notOnGitHub > 0) return t("screens-more.team.notOnGitHubCount", { count: notOnGitHub });
  // Blank parts drop out before the join, so a row with no author shows the time alone, without a
  // leading dot.
  return [author.trim(), at && when(at, now)].filter(Boolean).join(" · ");
}
