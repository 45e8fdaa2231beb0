import type { KorvelProject } from "../../shared/contract/projects";

/** What is left without the removed project, and which project is open then. */
export function afterProjectRemoval(
  projects: KorvelProject[],
  removedId: string,
  activeId: string | null,
): { projects: KorvelProject[]; activeId: string | null } {
  const left = projects.filter(({ id }) => id !== removedId);
  const active = left.find(({ id }) => id === activeId) ?? left[0];
  return { projects: left, activeId: active?.id ?? null };
}
