import { mkdir, readdir, rm, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { hasErrorCode } from "../error-code";
import { type ExecGit, GIT_MAX_BUFFER, GIT_TIMEOUT_MS, isGitTimeout } from "./exec-git";
import { GIT_ENV } from "./git-environment";
import { unsafeFolder, wordsOf } from "./git-failures";
import { harmlessSettings } from "./harmless-settings";

const HARDENED_CONFIG = withFlags([
  "core.fsmonitor=false",
  "core.alternateRefsCommand=",
  "core.sshCommand=",
  "diff.external=",
  "protocol.ext.allow=never",
  "submodule.recurse=false",
]);
const OUTSIDE_A_REPOSITORY = /not a git repository|can only be used inside a git repository/i;

const LIST_FILES = [
  "ls-files",
  "--stage",
  "--others",
  "--exclude-standard",
  "--full-name",
  "-z",
  ":/",
];
/** A line for each file, of which a folder can hold very many. */
const FILE_LIST_MAX_BUFFER = 16 * GIT_MAX_BUFFER;
const LINK_TO_REPOSITORY = /^160000 \w+ \d\t(.+)$/s;

/** What every git command is built from: `config` stands before the name of the command. */
export type GitInvocation = { config: string[]; env: NodeJS.ProcessEnv };

type Needs = { execFileImpl: ExecGit; safeDir: string; platform?: string };
type Answer = { flags: string[]; settled: boolean };

export type GitSafety = ReturnType<typeof createGitSafety>;

/**
 * Keeps repositories from having git start programs: their hooks, filters, monitors and the like.
 * The owner's own git settings take no part either.
 */
export function createGitSafety({ execFileImpl, safeDir, platform = process.platform }: Needs) {
  const noHooks = join(safeDir, "no-hooks");
  const emptySettings = join(safeDir, "empty-settings");
  const answers = new Map<string, Promise<Answer>>();
  let prepared: Promise<void> | null = null;

  async function invocationFor(repoDir: string): Promise<GitInvocation> {
    const base = await forClone();
    const { flags } = await answerFor(repoDir, base);
    return { ...base, config: [...base.config, ...flags] };
  }

  /** For commands that run where no repository is yet. */
  async function forClone(): Promise<GitInvocation> {
    prepared ??= prepare().catch((cause) => {
      prepared = null;
      throw cause;
    });
    await prepared;

    const lineEndings = platform === "win32" ? ["core.autocrlf=input"] : [];
    return {
      config: [...HARDENED_CONFIG, ...withFlags([...lineEndings, `core.hooksPath=${noHooks}`])],
      env: {
        ...GIT_ENV,
        GIT_CONFIG_GLOBAL: emptySettings,
        GIT_CONFIG_SYSTEM: emptySettings,
        // Git before 2.32 knows only this one.
        GIT_CONFIG_NOSYSTEM: "1",
      },
    };
  }

  async function prepare(): Promise<void> {
    await mkdir(noHooks, { recursive: true });
    for (const name of await readdir(noHooks)) {
      await rm(join(noHooks, name), { recursive: true, force: true });
    }
    await writeFile(emptySettings, "");
  }

  /** Whoever asks while a folder is examined waits for that answer. */
  function answerFor(repoDir: string, base: GitInvocation): Promise<Answer> {
    const known = answers.get(repoDir);
    if (known) return known;

    const answer = examine(repoDir, base);
    const drop = () => {
      if (answers.get(repoDir) === answer) answers.delete(repoDir);
    };
    answers.set(repoDir, answer);
    // A folder without a history can get one at any time.
    answer.then(({ settled }) => settled || drop(), drop);
    return answer;
  }

  async function examine(repoDir: string, base: GitInvocation): Promise<Answer> {
    const top = await topLevelOf(repoDir, base);
    const settings =
      top === null
        ? harmlessSettings(await keysIn(repoDir, base))
        : await settingsFor(repoDir, top, base, new Set());
    return { flags: withFlags(settings), settled: top !== null };
  }

  /** For a repository and those inside it: git looks into them too, under the settings of each. */
  async function settingsFor(
    folder: string,
    top: string,
    base: GitInvocation,
    examined: Set<string>,
  ): Promise<string[]> {
    examined.add(top);
    const ownership = `safe.directory=${top}`;
    const accepted = { ...base, config: [...base.config, ...withFlags([ownership])] };
    const settings = [ownership, ...harmlessSettings(await keysIn(folder, accepted))];

    for (const inside of await repositoriesInside(folder, top, accepted)) {
      const topInside = await topLevelOf(inside, base);
      // Where a repository was never fetched, its empty folder belongs to the one around it.
      if (topInside === null || examined.has(topInside)) continue;
      settings.push(...(await settingsFor(inside, topInside, base, examined)));
    }
    return settings;
  }

  async function topLevelOf(folder: string, base: GitInvocation): Promise<string | null> {
    const anyOwner = { ...base, config: [...base.config, ...withFlags(["safe.directory=*"])] };
    try {
      const top = await run(folder, anyOwner, ["rev-parse", "--show-toplevel"]);
      return top.replace(/\r?\n$/, "") || null;
    } catch (cause) {
      if (isGitTimeout(cause)) throw unsafeFolder(cause);
      return null;
    }
  }

  async function keysIn(folder: string, invocation: GitInvocation): Promise<string[]> {
    try {
      const listing = await run(folder, invocation, ["config", "--list", "--null"]);
      return listing.split("\0").map((record) => record.split("\n", 1)[0] ?? "");
    } catch (cause) {
      if (wasStopped(cause)) throw unsafeFolder(cause);
      const code = cause instanceof Error && "code" in cause && cause.code;
      // Git itself could not be started.
      if (typeof code === "string") throw cause;
      if (code === 1 || OUTSIDE_A_REPOSITORY.test(wordsOf(cause))) return [];
      throw unsafeFolder(cause);
    }
  }

  async function repositoriesInside(
    folder: string,
    top: string,
    invocation: GitInvocation,
  ): Promise<string[]> {
    try {
      const files = await run(folder, invocation, LIST_FILES, FILE_LIST_MAX_BUFFER);
      return files
        .split("\0")
        .map((file) => (file.endsWith("/") ? file : LINK_TO_REPOSITORY.exec(file)?.[1]))
        .filter((path) => path !== undefined)
        .map((path) => join(top, path));
    } catch (cause) {
      if (wasStopped(cause)) throw unsafeFolder(cause);
      // Where git cannot list the files, no other command gets to those repositories either.
      return [];
    }
  }

  async function run(
    cwd: string,
    { config, env }: GitInvocation,
    args: string[],
    maxBuffer = GIT_MAX_BUFFER,
  ): Promise<string> {
    const options = { cwd, env, maxBuffer, timeout: GIT_TIMEOUT_MS };
    return (await execFileImpl("git", [...config, ...args], options)).stdout;
  }

  return {
    for: invocationFor,
    forClone,
    /** To be called when a folder's history begins or its project goes. */
    forget: (repoDir: string) => void answers.delete(repoDir),
  };
}

function wasStopped(failure: unknown): boolean {
  return isGitTimeout(failure) || hasErrorCode(failure, ["ERR_CHILD_PROCESS_STDIO_MAXBUFFER"]);
}

function withFlags(settings: readonly string[]): string[] {
  return settings.flatMap((setting) => ["-c", setting]);
}
