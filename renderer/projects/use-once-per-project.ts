import { useEffect, useEffectEvent, useState } from "react";
import { useProjectState } from "./use-project-state";

/**
 * Asks for each project once in a run, when it is first opened, and again when its folder was gone
 * and is back. The answer is there for as long as that project stays open, and does not come back
 * with it.
 */
export function useOncePerProject<Answer>(
  projectId: string,
  isFolderGone: boolean,
  ask: () => Promise<Answer>,
): Answer | null {
  const [asked] = useState(() => new Set<string>());
  const [answer, keep] = useProjectState<Answer | null>(projectId, () => null);

  const open = useEffectEvent((id: string) => {
    if (asked.has(id)) return;
    asked.add(id);
    void ask().then(keep);
  });
  useEffect(() => {
    if (isFolderGone) asked.delete(projectId);
    else open(projectId);
  }, [asked, projectId, isFolderGone]);

  return answer;
}
