import type { PatternReport } from "../../../shared/contract/pattern";
import { notFollowing } from "../pattern/not-following";

/** Why Korvel leaves an app's data alone, as the assistant reads it; null when it does not. */
export function patternRefusal(pattern: PatternReport | null): string | null {
  if (pattern?.data === "no-data") return "This app keeps no data.";
  if (!pattern || pattern.follows) return null;
  return notFollowing(pattern.parts.filter(({ ok }) => !ok).map(({ id }) => id));
}

export function mayOpenStore(pattern: PatternReport | null): boolean {
  return patternRefusal(pattern) === null;
}
