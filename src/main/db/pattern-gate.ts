import type { PatternReport } from "../../../shared/contract/pattern";

/** Null when the check could not be made, which locks nothing. */
export type PatternOrNull = (projectId: string) => Promise<PatternReport | null>;

const KEEPS_NO_DATA = "This app keeps no data.";

/** Why Korvel leaves an app's data alone, as the assistant reads it; null when it does not. */
export function patternRefusal(pattern: PatternReport | null): string | null {
  if (pattern?.data === "no-data") return KEEPS_NO_DATA;
  if (!pattern || pattern.follows) return null;
  const failing = pattern.parts.filter(({ ok }) => !ok).map(({ id }) => id);
  return `This app doesn't follow the Korvel pattern yet: ${failing.join(", ")}. Run korvel pattern.`;
}

export function mayOpenStore(pattern: PatternReport | null): boolean {
  return patternRefusal(pattern) === null;
}
