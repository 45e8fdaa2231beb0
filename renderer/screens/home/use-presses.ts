import { useState } from "react";
import { useProjectState } from "../../projects/use-project-state";

type Failure = { projectId: string; error: unknown };

/** Carries out what the owner presses, and keeps what went wrong with the last press. */
export function usePresses(projectId: string) {
  const [busyProjects] = useState(() => new Set<string>());
  const [isBusy, setBusy] = useProjectState(projectId, (id) => busyProjects.has(id));
  const [failure, setFailure] = useState<Failure | null>(null);

  async function attempt(work: () => Promise<void>): Promise<void> {
    setFailure(null);
    try {
      await work();
    } catch (error) {
      setFailure({ projectId, error });
    }
  }

  /** Drops a press that comes before the project's last one is done. */
  async function press(work: () => Promise<void>): Promise<void> {
    if (busyProjects.has(projectId)) return;
    busyProjects.add(projectId);
    setBusy(true);
    await attempt(work);
    busyProjects.delete(projectId);
    setBusy(false);
  }

  return { failure: failure?.projectId === projectId ? failure : null, isBusy, attempt, press };
}
