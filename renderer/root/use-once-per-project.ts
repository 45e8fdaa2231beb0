import { useEffect, useEffectEvent, useRef, useState } from "react";

type Needs<Project, Answer> = {
  project: Project | null;
  ask: (project: Project) => Promise<Answer>;
  /** Not told when the owner has opened another project in the meantime. */
  onAnswer?: (project: Project, answer: Answer) => void;
};

/**
 * Asks for each project once in a run, when it is first opened. The answer is there for as long as
 * that project stays open, and does not come back with it.
 */
export function useOncePerProject<Project extends { id: string }, Answer>({
  project,
  ask,
  onAnswer,
}: Needs<Project, Answer>) {
  const [asked] = useState(() => new Set<string>());
  const openId = useRef<string | null>(null);
  const [kept, keep] = useState<{ projectId: string; answer: Answer } | null>(null);

  async function askFor(opened: Project) {
    openId.current = opened.id;
    if (asked.has(opened.id)) return;
    asked.add(opened.id);

    const answer = await ask(opened);
    if (openId.current !== opened.id) return;
    keep({ projectId: opened.id, answer });
    onAnswer?.(opened, answer);
  }

  const projectId = project?.id;
  const open = useEffectEvent((id: string | undefined) => {
    if (!project || id === undefined) return;
    keep((current) => (current?.projectId === id ? current : null));
    void askFor(project);
  });
  useEffect(() => open(projectId), [projectId]);

  return { answer: kept?.projectId === projectId ? kept?.answer : undefined, askFor };
}
