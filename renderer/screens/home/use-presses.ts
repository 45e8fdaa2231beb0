import { useRef, useState } from "react";

type Failure = { projectId: string; error: unknown };

/** Carries out what the owner presses, and keeps what went wrong with the last press. */
export function usePresses(projectId: string) {
  const busyProjects = useRef(new Set<string>());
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
    if (busyProjects.current.has(projectId)) return;
    busyProjects.current.add(projectId);
    await attempt(work);
    busyProjects.current.delete(projectId);
  }

  return { failure: failure?.projectId === projectId ? failure : null, attempt, press };
}
