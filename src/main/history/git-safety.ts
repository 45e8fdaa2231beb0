import { mkdir, readdir, realpath, rm, stat, writeFile } from "node:fs/promises";
import { join, resolve } from "node:path";
import { hasErrorCode } from "../error-code";
import { type ExecGit, GIT_MAX_BUFFER, isGitTimeout } from "./exec-git";
import { GIT_ENV } from "./git-environment";
import { unsafeFolder, unsafeSetting, wordsOf } from "./git-failures";
import { type GitSetting, LIST_ORIGINS, LIST_SETTINGS, parseSettings } from "./git-settings";
import { harmlessSettings } from "./harmless-settings";
import { createStrangeFileSearch } from "./plain-files";
import { findRepository, notItsOwn, type RepositoryPlace } from "./repository-place";
import { runGit } from "./run-git";
import { createWorkNotes } from "./work-notes";

const HARDENED_CONFIG = withFlags([
  "core.fsmonitor=false",
  "core.alternateRefsCommand=",
  "core.sshCommand=",
  "diff.external=",
  "protocol.ext.allow=never",
  "submodule.recurse=false",
  // A folder among the project's files can be laid out like one, with settings of its own.
  "safe.bareRepository=explicit",
  // One can come into a folder at any time, and to look for changes in it runs its own filters.
  "diff.ignoreSubmodules=dirty",
  // A repository can ask for other line ends than its files have.
  "core.autocrlf=false",
  "core.eol=lf",
  // Newer gits would keep a new repository's references in tables, which nobody can mend by hand.
  "init.defaultRefFormat=files",
]);
const MOST_TRIES = 3;
/** With this git ends when it does not know an option. */
const UNKNOWN_OPTION = 129;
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

const FOR_WINDOWS = [
  "core.autocrlf=input",
  // Otherwise a path ends at 260 characters.
  "core.longpaths=true",
  // Where a company looks into what its computers load, only Windows knows its certificates.
  "http.sslBackend=schannel",
];

type Needs = { execFileImpl: ExecGit; safeDir: string; platform?: string };
/** What a file was like before it was read. */
type Mark = { file: string; state: string };
/** Where a repository is, and which files hold its settings. */
type Place = { top: string; files: string[] };
/** Holds as long as no file has another mark; without marks for one command only. */
type Answer = { flags: string[]; marks: Mark[] | null };
/** Holds as long as the project's folder also belongs to the same repository. */
type OwnAnswer = Answer & { settings: GitSetting[]; gitDir?: string };

export type GitSafety = ReturnType<typeof createGitSafety>;

/**
 * Keeps repositories from having git start programs: their hooks, filters, monitors and the like.
 * The owner's own git settings take no part either.
 */
export function createGitSafety({ execFileImpl, safeDir, platform = process.platform }: Needs) {
  const noHooks = join(safeDir, "no-hooks");
  const emptySettings = join(safeDir, "empty-settings");
  const answers = new Map<string, OwnAnswer>();
  const examinations = new Map<string, Promise<OwnAnswer>>();
  const workNotes = createWorkNotes(join(safeDir, "at-work"));
  const strangeFileIn = createStrangeFileSearch();
  let prepared: Promise<void> | null = null;

  /** The folder can have become another one, of somebody else's, since the last time. */
  const look = (repoDir: string) => findRepository(repoDir, strangeFileIn);

  /** Also gives the folder's own settings. */
  async function invocationFor(
    repoDir: string,
  ): Promise<GitInvocation & { settings: GitSetting[] }> {
    const base = await forClone();
    let answer = await knownAnswerFor(repoDir);
    for (let tries = 1; !answer; tries++) {
      const examined = await examine(repoDir, base);
      // What has changed meanwhile is looked at too. A program that goes on changing it runs already.
      const isToBeLast = !examined.marks || tries === MOST_TRIES;
      answer = isToBeLast ? examined : await knownAnswerFor(repoDir);
    }
    const { flags, settings } = answer;
    return { ...base, config: [...base.config, ...flags], settings };
  }

  /** For commands that run where no repository is yet. */
  async function forClone(): Promise<GitInvocation> {
    prepared ??= prepare().catch((cause) => {
      prepared = null;
      throw cause;
    });
    await prepared;

    const forWindows = platform === "win32" ? FOR_WINDOWS : [];
    return {
      config: [...HARDENED_CONFIG, ...withFlags([...forWindows, `core.hooksPath=${noHooks}`])],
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

  async function knownAnswerFor(repoDir: string): Promise<OwnAnswer | null> {
    const own = await look(repoDir);
    const known = answers.get(repoDir);
    return known && known.gitDir === own?.gitDir && (await isStillTrue(known)) ? known : null;
  }

  /** Whoever asks while a folder is examined waits for that answer. */
  function examine(repoDir: string, base: GitInvocation): Promise<OwnAnswer> {
    const begun = examinations.get(repoDir);
    if (begun) return begun;

    const examination = perFolderFlagsFor(repoDir, base)
      .then((answer) => {
        answers.set(repoDir, answer);
        return answer;
      })
      .finally(() => examinations.delete(repoDir));
    examinations.set(repoDir, examination);
    return examination;
  }

  async function perFolderFlagsFor(repoDir: string, base: GitInvocation): Promise<OwnAnswer> {
    const place = await placeOf(repoDir, base);
    if (place) {
      // It may have begun only now.
      const own = await look(repoDir);
      // By its settings git could keep the files of another folder.
      if (!own || !(await isSame(place.top, own.top))) throw unsafeSetting("core.worktree");
      const answer = await examineRepository(repoDir, place, base, new Set(), own);
      return { ...answer, gitDir: own.gitDir };
    }
    // A folder without a history can get one at any time.
    const settings = await settingsIn(repoDir, base);
    return { flags: withFlags(harmlessSettings(keysOf(settings))), marks: null, settings };
  }

  /** Also looks through those inside: git looks into them too, under the settings of each. */
  async function examineRepository(
    folder: string,
    { top, files }: Place,
    base: GitInvocation,
    examined: Set<string>,
    own?: RepositoryPlace,
  ): Promise<OwnAnswer> {
    examined.add(top);
    // Above the project, git itself refuses one that belongs to another account.
    const isAbove = own !== undefined && !(await isSame(folder, own.top));
    const ownership = isAbove ? [] : withFlags([`safe.directory=${top}`]);
    const accepted = { ...base, config: [...base.config, ...ownership] };
    const marks = await Promise.all(files.map(markOf));
    const settings = await settingsIn(folder, accepted);
    const keys = keysOf(settings);
    if (own?.isLent && !keys.includes("core.worktree")) throw notItsOwn(own.gitDir);
    const flags = [...ownership, ...withFlags(harmlessSettings(keys))];
    // What other files add can change without a mark.
    const answers: Answer[] = [{ flags, marks: keys.some(isInclude) ? null : marks }];

    for (const inside of await repositoriesInside(folder, top, accepted)) {
      const place = await placeOf(inside, base);
      // Where a repository was never fetched, its empty folder belongs to the one around it.
      if (!place || examined.has(place.top)) continue;
      answers.push(await examineRepository(inside, place, base, examined));
    }
    return {
      settings,
      flags: answers.flatMap(({ flags }) => flags),
      marks: answers.every(({ marks }) => marks)
        ? answers.flatMap(({ marks }) => marks ?? [])
        : null,
    };
  }

  async function placeOf(folder: string, base: GitInvocation): Promise<Place | null> {
    const anyOwner = { ...base, config: [...base.config, ...withFlags(["safe.directory=*"])] };
    const ask = ["rev-parse", "--show-toplevel", "--absolute-git-dir", "--git-common-dir"];
    const places = await runGit(execFileImpl, { ...anyOwner, folder, args: ask }).catch((cause) => {
      if (isGitTimeout(cause)) throw unsafeFolder(cause);
      return "";
    });
    const [top, gitDir = "", commonDir = "", ...more] = places.trimEnd().split(/\r?\n/);
    if (!top) return null;
    // A folder's name can hold a line break, and then nobody knows which place is which.
    if (more.length > 0) throw unsafeFolder();
    return {
      top,
      files: [
        // A folder in a bigger repository can get one of its own.
        join(folder, ".git"),
        join(gitDir, "config"),
        join(gitDir, "config.worktree"),
        resolve(folder, commonDir, "config"),
      ],
    };
  }

  async function settingsIn(folder: string, invocation: GitInvocation): Promise<GitSetting[]> {
    try {
      const list = (args: string[]) => runGit(execFileImpl, { ...invocation, folder, args });
      const listing = await list(LIST_SETTINGS).catch((cause) => {
        if (cause.code === UNKNOWN_OPTION) return list(LIST_ORIGINS);
        throw cause;
      });
      return parseSettings(listing);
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
      const list = { folder, args: LIST_FILES, maxBuffer: FILE_LIST_MAX_BUFFER };
      const files = await runGit(execFileImpl, { ...invocation, ...list });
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

  return {
    for: invocationFor,
    forClone,
    /** To be called before Korvel itself writes there. Fails where that could reach other files. */
    look,
    /** Only then may what is damaged be mended: a stranger could have laid it out like that. */
    async wasCutOff(repoDir: string): Promise<boolean> {
      if (!workNotes.begin(repoDir)) return false;
      await look(repoDir);
      return true;
    },
    /** To be called when a folder's project goes. */
    forget(repoDir: string): void {
      answers.delete(repoDir);
      workNotes.end(repoDir);
    },
    /** To be called when all work is done. */
    quit: workNotes.endAll,
  };
}

async function isSame(folder: string, top: string): Promise<boolean> {
  return (await realpath(folder)) === top;
}

async function isStillTrue({ marks }: Answer): Promise<boolean> {
  if (!marks) return false;
  const now = await Promise.all(marks.map(({ file }) => markOf(file)));
  return now.every(({ state }, at) => state === marks[at]?.state);
}

async function markOf(file: string): Promise<Mark> {
  const found = await stat(file, { bigint: true }).catch(() => null);
  if (!found) return { file, state: "" };
  const { ino, size, ctimeNs } = found;
  // Git's own folder changes with each of its commands.
  return { file, state: found.isDirectory() ? String(ino) : [ino, size, ctimeNs].join() };
}

function keysOf(settings: readonly GitSetting[]): string[] {
  return settings.map(({ setting }) => setting.split("\n", 1)[0] ?? "");
}

function isInclude(key: string): boolean {
  return /^include(?:if)?\./i.test(key);
}

function wasStopped(failure: unknown): boolean {
  return isGitTimeout(failure) || hasErrorCode(failure, ["ERR_CHILD_PROCESS_STDIO_MAXBUFFER"]);
}

function withFlags(settings: readonly string[]): string[] {
  return settings.flatMap((setting) => ["-c", setting]);
}
