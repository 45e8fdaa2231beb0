import type { TeamAction, TeamFailure } from "../../../shared/contract/team";
import { hintOf } from "../hint-error";
import { messageOf } from "../message-of";
import { failureDetail } from "./failure-detail";

/** What is told from here alone follows the owner's language, which takes a function. */
type Kept = Omit<TeamFailure, "why"> & { why: string | (() => string) };

/** Remembers of each project the last failure that an assistant could help with. */
export function createTeamFailures(token: () => Promise<string | null>) {
  const failures = new Map<string, Kept>();

  function keepFailure(
    projectId: string,
    action: TeamAction,
    why: Kept["why"],
    detail?: string,
  ): void {
    if (!detail) return;
    failures.set(projectId, { action, why, detail, at: new Date().toISOString() });
  }

  function of(projectId: string): TeamFailure | null {
    const kept = failures.get(projectId);
    if (!kept) return null;
    return { ...kept, why: typeof kept.why === "string" ? kept.why : kept.why() };
  }

  function worked(projectId: string, action: TeamAction): void {
    if (failures.get(projectId)?.action === action) failures.delete(projectId);
  }

  /** Runs an action, passes on how it ends, and takes note of it. */
  async function noting<Result>(
    projectId: string,
    action: TeamAction,
    work: () => Promise<Result>,
  ): Promise<Result> {
    try {
      const result = await work();
      worked(projectId, action);
      return result;
    } catch (cause) {
      const why = hintOf(cause) ?? messageOf(cause);
      keepFailure(projectId, action, why, failureDetail(cause, await token()));
      throw cause;
    }
  }

  return {
    of,
    keepFailure,
    worked,
    noting,
    forget: (projectId: string) => void failures.delete(projectId),
  };
}
