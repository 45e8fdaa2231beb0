import type { TeamFailure, TeamState } from "../../../../shared/contract/team";
import type { FailureToFix } from "./team-requests";

type Known = {
  /** What the screen says of the last press; null when it went well. */
  shown: string | null;
  /** The one that the core remembers. */
  failure: TeamFailure | null;
};

/** The failure that is still worth telling: a Sync that GitHub has answered is past the one before. */
export function openFailure(
  { failure, conflict }: Pick<TeamState, "failure" | "conflict">,
  /** When the one before failed. */
  failedBefore: string | undefined,
): TeamFailure | null {
  const isAnswered = conflict !== null || failure?.at === failedBefore;
  return isAnswered && failure?.action === "sync" ? null : failure;
}

/** What the assistant can be asked to mend: only a failure of which is known what git or GitHub said. */
export function failureToFix({ shown, failure }: Known): FailureToFix | null {
  return shown === null || failure?.why === shown ? failure : null;
}
