import { execFileSync } from "node:child_process";
import { mkdirSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { createCheckpoints } from "../src/main/history/checkpoints";
import { type ExecGit, execGit } from "../src/main/history/exec-git";
import { createGitSafety } from "../src/main/history/git-safety";
import { git } from "./git-repository";
import { temporaryFolder } from "./temporary-folder";

type Options = {
  home?: string;
  /** Korvel's own folder, for one that an earlier keeper has used. */
  userData?: string;
  /** Runs before each of Korvel's git commands, with its name. */
  before?: (command: string) => unknown;
  run?: ExecGit;
};

/** The keeper of versions as the core makes it, with a user's folder of its own. */
export function createKeeper(options: Options = {}) {
  const { home = temporaryFolder(), userData = temporaryFolder() } = options;
  const { before = () => {}, run = execGit } = options;
  const indexDir = join(userData, "checkpoint-index");
  /** The folders in which the assistant's requests are held. */
  const held = new Set<string>();
  const execFileImpl: ExecGit = async (file, args, ...rest) => {
    await before(args.find((word, at) => word !== "-c" && args[at - 1] !== "-c") ?? "");
    return run(file, args, ...rest);
  };
  const gitSafety = createGitSafety({ execFileImpl, safeDir: join(userData, "git-safety") });
  const checkpoints = createCheckpoints({
    execFileImpl,
    gitSafety,
    home,
    indexDir,
    async whileKorvelWritesTheFolder(folder, doing) {
      held.add(folder);
      return doing().finally(() => held.delete(folder));
    },
  });
  return { checkpoints, gitSafety, indexDir, held };
}

/** A keeper like one whose Korvel was killed, or lost power, while it had the folder open. */
export async function keeperAfterCrash(folder: string) {
  const userData = temporaryFolder();
  const { gitSafety } = createKeeper({ userData });
  await gitSafety.wasCutOff(folder);
  return createKeeper({ userData });
}

/** A folder with a history and these files, none of them kept yet. */
export function projectWith(files: Record<string, string>): string {
  const folder = temporaryFolder();
  git(folder, "init");
  write(folder, files);
  return folder;
}

export function write(folder: string, files: Record<string, string>): void {
  for (const [name, text] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, name)), { recursive: true });
    writeFileSync(join(folder, name), text);
  }
}

/** Makes so many versions without files, each titled with its number, far faster than by keeping them. */
export function importVersions(folder: string, count: number): void {
  const versions = Array.from({ length: count }, (_, at) => {
    const title = String(at + 1);
    return `commit refs/heads/main\ncommitter Ada <> ${at} +0000\ndata ${title.length}\n${title}\n`;
  });
  execFileSync("git", ["fast-import", "--quiet"], { cwd: folder, input: versions.join("") });
}

/** What a version holds, by name. */
export function filesIn(folder: string, version = "HEAD"): Record<string, string> {
  const texts = new Map<string, string>();
  const entries = git(folder, "ls-tree", "-r", "-z", version).split("\0").filter(Boolean);
  return Object.fromEntries(
    entries.map((entry) => {
      const [, id = "", name = ""] = /^\d+ blob (\w+)\t(.+)$/s.exec(entry) ?? [];
      const text = texts.get(id) ?? git(folder, "cat-file", "blob", id);
      texts.set(id, text);
      return [name, text];
    }),
  );
}
