import { useEffect, useEffectEvent, useState } from "react";
import { useProjectState } from "./use-project-state";

/**
 * Asks for each project once in a run, when it is first opened. The answer is there for as long as
 * that project stays open, and does not come back with it.
 */
export function useOncePerProject<Answer>(
  projectId: string,
  ask: () => Promise<Answer>,
): Answer | null {
  const [asked] = useState(() => new Set<string>());
  const [answer, keep] = useProjectState<Answer | null>(projectId, () => null);

  const open = useEffectEvent((id: string) => {
    if (asked.has(id)) return;
    asked.add(id);
    void ask().then(keep);
  });
  useEffect(() => open(projectId), [projectId]);

  return answer;
}
