import { execFileSync } from "node:child_process";
import { writeFileSync } from "node:fs";
import { devNull } from "node:os";
import { join } from "node:path";

const OWNER = { name: "Ada", email: "ada@example.test" };
const ENV = {
  PATH: process.env.PATH,
  GIT_CONFIG_GLOBAL: devNull,
  GIT_CONFIG_NOSYSTEM: "1",
  GIT_AUTHOR_NAME: OWNER.name,
  GIT_AUTHOR_EMAIL: OWNER.email,
  GIT_COMMITTER_NAME: OWNER.name,
  GIT_COMMITTER_EMAIL: OWNER.email,
};

/** After each commit git would start itself once more, to see whether there is something to tidy. */
const SETTINGS = ["-c", "init.defaultBranch=main", "-c", "maintenance.auto=false"];

/** Runs git as Ada would, without any settings of this computer. */
export function git(folder: string, ...args: string[]): string {
  const options = { cwd: folder, env: ENV, encoding: "utf8", stdio: "pipe" } as const;
  return execFileSync("git", [...SETTINGS, ...args], options).trimEnd();
}

/** Writes a file and keeps it as a version. */
export function commitFile(folder: string, name: string, text: string): void {
  writeFileSync(join(folder, name), text);
  git(folder, "add", name);
  git(folder, "commit", "-m", `Keep ${name}: é\n\nMore.`);
}
