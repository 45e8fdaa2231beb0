import { createHash } from "node:crypto";
import { rm, stat } from "node:fs/promises";
import { join, resolve } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import type { Version } from "../../../shared/contract/history";
import { createTurns } from "../turns";
import { type ExecGit, GIT_MAX_BUFFER, GIT_TIMEOUT_MS } from "./exec-git";
import { unsafeFolder, wordsOf } from "./git-failures";
import type { GitSafety } from "./git-safety";
import type { GitSetting } from "./git-settings";
import { mendAfterCrash, mendFirstFiles } from "./mend-after-crash";
import { holdsHome } from "./owners-home";
import { runGit } from "./run-git";

/** Part of the name of Korvel's own index files: older ones are never read. */
const INDEX_GENERATION = "v5";
const MOST_TRIES = 10;
/** A line for each file, of which a folder can hold very many. */
const LIST_MAX_BUFFER = 16 * GIT_MAX_BUFFER;

/** Whatever the repository has set. */
const SETTINGS = [
  // A version is on its way to the disk before a branch tells of it, also when the power fails.
  "core.fsync=committed",
  "core.fsyncMethod=writeout-only",
  // One in two parts can't be copied to another place.
  "core.splitIndex=false",
  // One file with unusual line ends would keep all others from being kept.
  "core.safecrlf=false",
  "i18n.commitEncoding=UTF-8",
  "i18n.logOutputEncoding=UTF-8",
].flatMap((setting) => ["-c", setting]);

/**
 * On Linux, memory that git frees after each file would go back to the system at once, and taking in
 * many files would last ten times as long.
 */
const KEEP_MEMORY = { MALLOC_TRIM_THRESHOLD_: String(64 * 1024 * 1024) };
/** An index can be long. On Linux git reads it twice as fast into memory that comes in big pieces. */
const BIG_PAGES = { GLIBC_TUNABLES: "glibc.malloc.hugetlb=1" };

/** By the kind of ids that a repository has: the id of nothing, and of the tree without any file. */
const IDS = {
  sha1: { noId: "0".repeat(40), emptyTree: "4b825dc642cb6eb9a060e54bf8d69288fbee4904" },
  sha256: {
    noId: "0".repeat(64),
    emptyTree: "6ef19b41225c5369f1c104d45d8d85efa9b057b53b14b4b9b939dd74decc5321",
  },
};

/** From one reading to the next. */
type Memory = {
  /** What git had written when its index was copied. */
  copied: string;
  /** The repositories inside that this copy links to; null when nobody has looked yet. */
  links: string[] | null;
  /** What git had written when its index turned out to name files that git has lost. */
  incomplete: string;
  /** The versions that were read last, and the newest of them. */
  tip: string;
  versions: Version[];
  /** How many versions Korvel has added. */
  added: number;
};
type GitOptions = {
  /** Which index git uses in place of its own. */
  index?: string;
  env?: Record<string, string>;
  input?: string;
  maxBuffer?: number;
  /** Ends git before it is done. */
  signal?: AbortSignal;
  /** Hears each piece that git prints. The first one that is enough ends git, which is no failure. */
  isEnough?: (piece: string) => boolean;
  /** Hears the folder's settings right before git starts. What it throws keeps git from it. */
  check?: (settings: GitSetting[]) => void;
  /** Gets what git has said beside its answer. */
  hear?: (warnings: string) => void;
};
export type RepositoryNeeds = {
  execFileImpl: ExecGit;
  gitSafety: GitSafety;
  /** Where Korvel keeps its copies of git's indexes. */
  indexDir: string;
  /** The owner's home folder. */
  home: string;
};

type FreeRepository = Awaited<ReturnType<ReturnType<typeof createRepositories>["of"]>>;
export type Repository = Omit<FreeRepository, "inTurn">;
/** In its turn, which is when the folder and the indexes may be written. It can't ask for another. */
export type HeldRepository = Repository & { isHeld: true };

/** Finds the repository that a project's folder belongs to, which can be a bigger one around it. */
export function createRepositories({ execFileImpl, gitSafety, indexDir, home }: RepositoryNeeds) {
  const inTurn = createTurns();
  const places = new Map<string, ReturnType<typeof resolveRepo>>();

  const lastLookAt = new Map<string, Promise<void>>();

  /** Who asks first also gets the first turn, however long each look takes. */
  async function lookInOrder(projectDir: string): Promise<void> {
    const before = lastLookAt.get(projectDir);
    const look = gitSafety.look(projectDir);
    const isOver = look.then(
      () => before,
      () => before,
    );
    lastLookAt.set(projectDir, isOver);
    await isOver;
    await look;
  }

  async function repoFor(projectDir: string) {
    await lookInOrder(projectDir);
    const { root, diskSettings, ...others } = await cachedPlacesOf(projectDir);

    /** A program that writes a file anew while git reads it ends git. Soon it will be done. */
    async function run(
      args: string[],
      encoding: "utf8" | "latin1",
      options: GitOptions = {},
    ): Promise<string> {
      for (let tries = 1; ; tries++) {
        try {
          return await runOnce(args, encoding, options);
        } catch (cause) {
          if (!wasCutShort(cause) || !options.index || tries === MOST_TRIES) throw cause;
          await rm(`${options.index}.lock`, { force: true });
          await wait(tries * 50);
        }
      }
    }

    async function runOnce(args: string[], encoding: "utf8" | "latin1", options: GitOptions) {
      const { index, check, hear, ...others } = options;
      const indexEnv = index === undefined ? {} : { GIT_INDEX_FILE: index, ...BIG_PAGES };
      const { config, env, settings } = await gitSafety.for(projectDir);
      check?.(settings);
      const before = [...config, ...SETTINGS, ...diskSettings];
      const { stdout, stderr } = await execFileImpl("git", [...before, ...args], {
        cwd: root,
        timeout: GIT_TIMEOUT_MS,
        maxBuffer: encoding === "utf8" ? GIT_MAX_BUFFER : LIST_MAX_BUFFER,
        encoding,
        ...others,
        env: { ...env, ...KEEP_MEMORY, ...indexEnv, ...others.env },
      });
      hear?.(stderr);
      return stdout;
    }

    const repo = {
      root,
      ...others,
      settings: async () => (await gitSafety.for(projectDir)).settings,
      /** Where a file of a list is. */
      placeOf: (path: string) =>
        Buffer.concat([Buffer.from(`${root}/`), Buffer.from(path, "latin1")]),
      /** Gives what git printed, without the end of its last line. */
      git: async (args: string[], options?: GitOptions) =>
        (await run(args, "utf8", options)).replace(/\n$/, ""),
      /** Takes and gives lists of files, with each byte of a name as one character. */
      listing: (args: string[], options?: GitOptions) => run(args, "latin1", options),
    };
    return {
      ...repo,
      inTurn: <Result>(work: (held: typeof repo & { isHeld: true }) => Promise<Result>) =>
        inTurn(root, () => work({ ...repo, isHeld: true })),
    };
  }

  function cachedPlacesOf(projectDir: string) {
    const known = places.get(projectDir);
    if (known) return known;

    const found = resolveRepo(projectDir);
    places.set(projectDir, found);
    found.catch(() => {
      if (places.get(projectDir) === found) places.delete(projectDir);
    });
    return found;
  }

  async function refuseHome(folder: string): Promise<void> {
    if (!(await holdsHome(folder, home))) return;
    throw unsafeFolder(
      new Error(`${folder} holds everything of the owner's, not only this project`),
    );
  }

  async function resolveRepo(projectDir: string) {
    await refuseHome(projectDir);
    const wasCutOff = await gitSafety.wasCutOff(projectDir);
    if (wasCutOff) await mendFirstFiles(projectDir);
    const invocation = await gitSafety.for(projectDir);
    const git = async (...args: string[]) => {
      const printed = await runGit(execFileImpl, { ...invocation, folder: projectDir, args });
      return printed.replace(/\r?\n$/, "");
    };
    // Of these only the last can hold a line break: `gitSafety` has refused the others.
    const [format, top, gitDir = "", commonDir = "", ...more] = (
      await git(
        "rev-parse",
        "--show-object-format",
        "--show-toplevel",
        "--absolute-git-dir",
        "--git-common-dir",
        "--show-prefix",
      )
    ).split(/\r?\n/);
    const prefix = more.join("\n");
    const root = top || projectDir;
    await refuseHome(root);
    const common = resolve(projectDir, commonDir);
    const has = (version: string) =>
      git("rev-parse", "--verify", "--quiet", `${version}^{tree}`).then(
        () => true,
        () => false,
      );
    const indexVersion = (version: string | null) => git("read-tree", version ?? "--empty");
    const atTop = (args: string[], input?: string) =>
      runGit(execFileImpl, { ...invocation, folder: root, args, input });
    if (wasCutOff) {
      await mendAfterCrash({ root, gitDir, commonDir: common, has, indexVersion, atTop });
    }
    // No git makes this one a program. On a stick or a cloud's disk every file is one.
    const isAnyProgram = ((await stat(join(gitDir, "HEAD"))).mode & 0o111) !== 0;
    const name = createHash("sha256").update(root).digest("hex");
    return {
      root,
      diskSettings: isAnyProgram ? ["-c", "core.fileMode=false"] : [],
      isPartOfBigger: prefix !== "",
      /** From there to the project's folder: "" or "apps/shop/". */
      prefix,
      gitDir,
      commonDir: common,
      ...IDS[format === "sha256" ? "sha256" : "sha1"],
      /** Korvel's copy of git's index. */
      ownIndex: join(indexDir, `${name}.${INDEX_GENERATION}.index`),
      memory: {
        copied: "",
        links: null,
        incomplete: "",
        tip: "",
        versions: [],
        added: 0,
      } as Memory,
    };
  }

  return {
    of: repoFor,
    /** To be called when a folder's history begins or its project goes. */
    forget: (projectDir: string) => void places.delete(projectDir),
  };
}

/** Whether a file became shorter while git was reading it. */
function wasCutShort(failure: unknown): boolean {
  const signal = failure instanceof Error && "signal" in failure && failure.signal;
  return signal === "SIGBUS" || /short read while indexing/.test(wordsOf(failure));
}
