import type { TeamAction, TeamFailure } from "../../../shared/contract/team";
import { hintOf } from "../hint-error";
import { messageOf } from "../message-of";
import { failureDetail } from "./failure-detail";

/** Remembers of each project the last failure that an assistant could help with. */
export function createTeamFailures(token: () => Promise<string | null>) {
  const failures = new Map<string, TeamFailure>();

  function keepFailure(projectId: string, action: TeamAction, why: string, detail?: string): void {
    if (!detail) return;
    failures.set(projectId, { action, why, detail, at: new Date().toISOString() });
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
    of: (projectId: string) => failures.get(projectId) ?? null,
    keepFailure,
    worked,
    noting,
    forget: (projectId: string) => void failures.delete(projectId),
  };
}
