import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { writePatternApp } from "../test/pattern-app";

/** The one project, "bench", of a Korvel whose settings are kept in this folder. Gives its own folder. */
export function writeProject(folder: string): string {
  const localPath = join(folder, "project");
  mkdirSync(join(folder, "Korvel"));
  writePatternApp(localPath);
  const project = { id: "bench", name: "Bench", localPath };
  writeFileSync(join(folder, "Korvel", "projects.json"), JSON.stringify([project]));
  return localPath;
}
