import { existsSync } from "node:fs";
import { dirname, join } from "node:path";
import type { GitLogEntry, GitStatus } from "../../../shared/contract/git-status";
import { t } from "../../../shared/texts/lookup";
import { hasErrorCode } from "../error-code";
import { hintError } from "../hint-error";
import { type ExecGit, isGitTimeout } from "./exec-git";
import {
  GIT_PRESENT_BUT_UNUSABLE,
  isUnsafeFolderError,
  saidBy,
  translateKnownFailure,
  unsafeFolder,
  wordsOf,
} from "./git-failures";
import type { GitSafety } from "./git-safety";
import { parsePorcelain } from "./parse-porcelain";
import { runGit } from "./run-git";

const LOG_FORMAT = "--pretty=format:%H%x1f%h%x1f%s%x1f%an%x1f%aI%x1e";
const NO_VERSION_YET = /does not have any commits yet|unknown revision/i;
const NOT_A_REPOSITORY = /not a git repository/i;
/** Git tells how the lines of a file end in its own copy and in the folder. */
const WITH_CRLF = /^(?:i\/\S*\s+w|i)\/(?:crlf|mixed)\s/m;
const LINE_ENDS = ["ls-files", "--eol", "--cached", "--others", "--exclude-standard"];

/** Tells it without git. */
function isBelowRepository(path: string): boolean {
  const above = dirname(path);
  return existsSync(join(path, ".git")) || (above !== path && isBelowRepository(above));
}

type Needs = { execFileImpl: ExecGit; gitSafety: GitSafety };

export type Git = ReturnType<typeof createGit>;

/** Reads what git knows of a folder, and changes nothing. */
export function createGit({ execFileImpl, gitSafety }: Needs) {
  async function isRepo(path: string): Promise<boolean> {
    try {
      return (await read(path, ["rev-parse", "--is-inside-work-tree"])).trim() === "true";
    } catch (cause) {
      translateKnownFailure(cause);
      if (isUnsafeFolderError(cause)) throw cause;
      if (hasErrorCode(cause, ["ENOENT"])) throw hintError(t("main.git.notInstalled"), cause);
      return false;
    }
  }

  async function status(path: string): Promise<GitStatus> {
    try {
      const args = ["status", "--porcelain=v2", "--branch", "--ignore-submodules=dirty"];
      return parsePorcelain(await read(path, args));
    } catch (cause) {
      translateKnownFailure(cause);
      throw cause;
    }
  }

  /** Newest first. */
  async function log(path: string, limit: number): Promise<GitLogEntry[]> {
    try {
      // To show signatures, git would start the program that the repository names for them.
      return parseLog(await read(path, ["log", `-${limit}`, LOG_FORMAT, "--no-show-signature"]));
    } catch (cause) {
      translateKnownFailure(cause);
      if (NO_VERSION_YET.test(wordsOf(cause))) return [];
      throw cause;
    }
  }

  /** Where git can't tell, its files are taken to have such line ends: then nobody changes them. */
  async function storesCrlf(path: string): Promise<boolean> {
    try {
      return WITH_CRLF.test(await read(path, LINE_ENDS));
    } catch (cause) {
      if (hasErrorCode(cause, ["ENOENT"]) || GIT_PRESENT_BUT_UNUSABLE.test(wordsOf(cause))) {
        return isBelowRepository(path);
      }
      return !NOT_A_REPOSITORY.test(wordsOf(cause));
    }
  }

  /** The files in the folder that git keeps versions of, by their paths in it. */
  async function trackedFiles(path: string): Promise<string[]> {
    try {
      return (await read(path, ["ls-files", "-z", "--cached"])).split("\0").filter(Boolean);
    } catch (cause) {
      translateKnownFailure(cause);
      throw new Error(saidBy(cause), { cause });
    }
  }

  /** Where git keeps what it knows of the folder. */
  async function gitDirOf(path: string): Promise<string> {
    return (await read(path, ["rev-parse", "--absolute-git-dir"])).replace(/\r?\n$/, "");
  }

  async function read(folder: string, args: string[]): Promise<string> {
    const invocation = await gitSafety.for(folder);
    try {
      return await runGit(execFileImpl, { ...invocation, folder, args });
    } catch (cause) {
      throw isGitTimeout(cause) ? unsafeFolder(cause) : cause;
    }
  }

  return { isRepo, status, log, storesCrlf, trackedFiles, gitDirOf };
}

function parseLog(output: string): GitLogEntry[] {
  return output
    .split("\x1e")
    .map((entry) => entry.trim())
    .filter(Boolean)
    .map((entry) => {
      const [sha = "", shortSha = "", subject = "", author = "", date = ""] = entry.split("\x1f");
      return { sha, shortSha, subject, author, date };
    });
}
