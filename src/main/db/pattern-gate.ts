import type { PatternReport } from "../../../shared/contract/pattern";
import { notFollowingSentence } from "../pattern/not-following-sentence";

/** Why Korvel leaves an app's data alone, as the assistant reads it; null when it does not. */
export function patternRefusal(pattern: PatternReport | null): string | null {
  if (pattern?.data === "no-data") return "This app keeps no data.";
  if (!pattern || pattern.follows) return null;
  return notFollowingSentence(pattern.parts.filter(({ ok }) => !ok).map(({ id }) => id));
}

export function mayOpenStore(pattern: PatternReport | null): boolean {
  return patternRefusal(pattern) === null;
}
