import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";

/** The one project, "bench", of a Korvel whose settings are kept in this folder. Gives its own folder. */
export function writeProject(folder: string): string {
  const localPath = join(folder, "project");
  mkdirSync(join(folder, "Korvel"));
  mkdirSync(localPath);
  const project = { id: "bench", name: "Bench", localPath };
  writeFileSync(join(folder, "Korvel", "projects.json"), JSON.stringify([project]));
  return localPath;
}
