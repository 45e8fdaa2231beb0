import { useRef, useState } from "react";

type Failure = { projectId: string; error: unknown };

/** Carries out what the owner presses, and keeps what went wrong with the last press. */
export function usePresses(projectId: string) {
  const isBusy = useRef(false);
  const [failure, setFailure] = useState<Failure | null>(null);

  async function attempt(work: () => Promise<void>): Promise<void> {
    setFailure(null);
    try {
      await work();
    } catch (error) {
      setFailure({ projectId, error });
    }
  }

  /** Drops a press that comes before the last one is done. */
  async function press(work: () => Promise<void>): Promise<void> {
    if (isBusy.current) return;
    isBusy.current = true;
    await attempt(work);
    isBusy.current = false;
  }

  return { failure: failure?.projectId === projectId ? failure : null, attempt, press };
}
