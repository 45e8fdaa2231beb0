import type { KorvelProject } from "../../../shared/contract/projects";

/** Where the newest project is, beside which the next one probably belongs. */
export function rememberedParent(projects: readonly KorvelProject[]): string | null {
  const [, parent] = /^(.+)[/\\][^/\\]+[/\\]*$/s.exec(projects.at(-1)?.localPath ?? "") ?? [];
  return !parent || /^[a-z]:$/i.test(parent) ? null : parent;
}

/** For the owner to read: the core puts the path together itself. */
export function landsAt(parent: string, name: string): string {
  const separator = parent.includes("\\") && !parent.includes("/") ? "\\" : "/";
  return `${parent.replace(/[/\\]+$/, "")}${separator}${name}`;
}
