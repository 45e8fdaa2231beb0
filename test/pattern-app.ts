import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { git } from "./git-repository";

const PACKAGE = {
  scripts: { start: "node server.js", "db:migrate": "node migrate.js" },
  dependencies: { "better-sqlite3": "12", pg: "8" },
};

/** Writes an app that keeps data and follows the Korvel pattern, with the git repository that shows it. */
export function writePatternApp(folder: string): void {
  mkdirSync(join(folder, "migrations"), { recursive: true });
  writeFileSync(join(folder, "package.json"), JSON.stringify(PACKAGE));
  writeFileSync(join(folder, "server.js"), "open(process.env.DATABASE_URL)");
  writeFileSync(join(folder, "migrations", "1.js"), "");
  git(folder, "init", "--quiet");
  git(folder, "add", ".");
}
