import { type ChildProcess, execFile } from "node:child_process";
import { existsSync } from "node:fs";
import { hasErrorCode } from "../error-code";
import { killTreeSync } from "../system/kill-tree";
import { type Environment, searchPathOf, whichOnPath } from "../system/program-path";

export const GIT_TIMEOUT_MS = 10 * 60 * 1000;
export const GIT_MAX_BUFFER = 16 * 1024 * 1024;

type Options = {
  cwd: string;
  env: NodeJS.ProcessEnv;
  timeout: number;
  /** In bytes; 1 MiB unless given. */
  maxBuffer?: number;
  /** For lists of files, whose names are any bytes: as "latin1" they come back as they went out. */
  encoding?: "utf8" | "latin1";
  /** What git reads. */
  input?: string;
  /** Ends git before it is done. */
  signal?: AbortSignal;
  /** Hears each piece that git prints. The first one that is enough ends git, which is no failure. */
  isEnough?: (piece: string) => boolean;
};
type System = { platform: string; killTree: (pid: number | undefined) => void };

const REAL: System = { platform: process.platform, killTree: killTreeSync };

export type ExecGit = typeof execGit;

/** Every git command of Korvel runs through this. A failure also carries what git printed. */
export function execGit(
  file: string,
  args: readonly string[],
  options: Options,
  system = REAL,
): Promise<{ stdout: string; stderr: string }> {
  return new Promise((resolve, reject) => {
    const program = locate(file, options.env, system.platform);
    const { input = "", encoding = "utf8", isEnough, ...others } = options;
    let hasEnough = false;
    const settings = { ...others, encoding, windowsHide: true };
    const child = execFile(program, args, settings, (error, stdout, stderr) => {
      if (!error || hasEnough) return resolve({ stdout, stderr });

      const signal = killedWith();
      if (signal && !error.signal) Object.assign(error, { signal, killed: true });
      const fail = () => reject(Object.assign(error, { stdout, stderr }));
      // Told to end, git still writes for a moment.
      if (options.signal?.aborted && isRunning(child)) child.once("exit", fail);
      else fail();
    });
    const killedWith = endTheTreeOnKill(child, system);
    child.stdout?.on("data", (piece: string) => {
      if (hasEnough || !isEnough?.(piece)) return;
      hasEnough = true;
      child.kill();
    });
    // Git may end before it has read everything, and tells why by itself.
    child.stdin?.on("error", () => {}).end(input, encoding);
  });
}

function isRunning({ pid, exitCode, signalCode }: ChildProcess): boolean {
  return pid !== undefined && exitCode === null && signalCode === null;
}

/**
 * Windows looks for a program in the working folder first, and a project could hold a "git.exe" of
 * its own.
 */
function locate(file: string, env: Environment, platform: string): string {
  if (platform !== "win32" || /[\\/]/.test(file)) return file;

  const path = searchPathOf(env);
  const found = whichOnPath(file, { platform, path, exists: existsSync, pathext: ".EXE" });
  if (found === null) {
    throw Object.assign(new Error(`${file} is not on the path`), { code: "ENOENT" });
  }
  return found;
}

/**
 * On Windows what git started would outlive it. A process ended together with its children tells of
 * no signal there; the answer gives the one that was asked for.
 */
function endTheTreeOnKill(
  child: ChildProcess,
  { platform, killTree }: System,
): () => NodeJS.Signals | null {
  if (platform !== "win32") return () => null;

  let asked: NodeJS.Signals | null = null;
  const kill = child.kill.bind(child);
  child.kill = (signal) => {
    asked = typeof signal === "string" ? signal : "SIGTERM";
    killTree(child.pid);
    return kill(signal);
  };
  return () => asked;
}

/** A command stopped for its long output was stopped by a signal too, but is no time-out. */
export function isGitTimeout(failure: unknown): boolean {
  return (
    failure instanceof Error &&
    "killed" in failure &&
    failure.killed === true &&
    "signal" in failure &&
    typeof failure.signal === "string" &&
    !hasErrorCode(failure, ["ERR_CHILD_PROCESS_STDIO_MAXBUFFER"])
  );
}
