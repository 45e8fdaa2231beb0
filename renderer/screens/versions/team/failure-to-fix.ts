import type { SyncResult, TeamFailure } from "../../../../shared/contract/team";
import type { FailureToFix } from "./team-requests";

type Known = {
  /** What the screen says of the last press; null when it went well. */
  shown: string | null;
  lastSync: SyncResult | null;
  /** The one that the core remembers. */
  failure: TeamFailure | null;
};

/** What the assistant can be asked to mend: only a failure of which is known what git or GitHub said. */
export function failureToFix({ shown, lastSync, failure }: Known): FailureToFix | null {
  if (shown !== null && lastSync?.kind === "failed" && lastSync.why === shown && lastSync.detail) {
    return { action: "sync", why: shown, detail: lastSync.detail };
  }
  return shown === null || failure?.why === shown ? failure : null;
}
