import type { PromotionResult } from "./contract/send";

/** The ends of a send of which the assistant can find the reason. */
export const SEND_FAILURES_TO_FIX: readonly PromotionResult["state"][] = [
  "could-not-prepare",
  "files-elsewhere",
  "trigger-failed",
  "timed-out",
  "shape-refused",
  "shape-failed",
  "migration-failed",
  "deploy-failed",
  "unreadable",
];

export const PROMOTE_SKILL = ".korvel/skills/promote-the-app.md";
export const PATTERN_SKILL = ".korvel/skills/follow-the-korvel-pattern.md";
