import type { PatternPartId } from "../../../shared/contract/pattern";

/** What the assistant reads when something waits for the pattern. */
export function notFollowingSentence(missing: readonly PatternPartId[]): string {
  return `This app doesn't follow the Korvel pattern yet: ${missing.join(", ")}. Run korvel pattern.`;
}
