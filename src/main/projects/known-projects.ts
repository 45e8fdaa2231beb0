import { resolve } from "node:path";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import type { ProjectStore } from "./project-store";

export type KnownProjects = ReturnType<typeof createKnownProjects>;

/** Finds the folder that a call means; Korvel works in no other. */
export function createKnownProjects(projectStore: ProjectStore) {
  async function projectFolderOf(projectId: string): Promise<string | null> {
    return (await projectStore.get(projectId))?.localPath ?? null;
  }

  async function repoOf(projectId: string): Promise<string> {
    return (await projectStore.require(projectId)).localPath;
  }

  /** The folder as the list holds it, never the text that came in. */
  async function requireKnownProjectPath(path: string): Promise<string> {
    const asked = resolve(path);
    const project = (await projectStore.list()).find(
      ({ localPath }) => resolve(localPath) === asked,
    );
    if (!project) throw hintError(t("main.ipc.notAProject"));
    return project.localPath;
  }

  return { projectFolderOf, repoOf, requireKnownProjectPath };
}
