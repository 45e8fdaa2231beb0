import { useCallback, useState } from "react";

/** State that starts anew with every project. What an earlier project's screen still sets is dropped. */
export function useProjectState<State>(projectId: string, start: (projectId: string) => State) {
  const [held, hold] = useState(() => ({ projectId, state: start(projectId) }));
  if (held.projectId !== projectId) hold({ projectId, state: start(projectId) });

  const set = useCallback(
    (state: State) =>
      hold((current) => (current.projectId === projectId ? { projectId, state } : current)),
    [projectId],
  );
  return [held.state, set] as const;
}
