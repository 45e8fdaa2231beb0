import { spawn } from "node:child_process";
import { ownerShell, shellRunArgs } from "./owner-shell";
import { searchPathOf } from "./program-path";

const PATH_MARKER_START = "@@korvel-path-start@@";
const PATH_MARKER_END = "@@korvel-path-end@@";
const SCRIPT = `printf '%s%s%s' '${PATH_MARKER_START}' "$PATH" '${PATH_MARKER_END}'`;

const PROBE_TIMEOUT_MS = 5000;
const PATH_CACHE_MS = 30_000;
/** Start-up files may print a great deal before the path. */
const MOST_OUTPUT = 1024 * 1024;

/** Without trust it is only the path that Korvel itself was started with. */
type OwnerPath = { value: string; trusted: boolean };
export type UserPath = ReturnType<typeof createUserPath>;

/** Where the owner's own terminals find programs: their shell says so, not the desktop. */
export function createUserPath({ now = Date.now } = {}) {
  let last: { askedAt: number; answer: Promise<OwnerPath> } | null = null;

  return function userPath(): Promise<OwnerPath> {
    if (process.platform === "win32")
      return Promise.resolve({ value: searchPathOf(process.env), trusted: true });

    if (!last || now() - last.askedAt >= PATH_CACHE_MS) {
      last = { askedAt: now(), answer: askShell() };
    }
    return last.answer;
  };
}

async function askShell(): Promise<OwnerPath> {
  const value = await readMarkedPath();
  return value === null
    ? { value: searchPathOf(process.env), trusted: false }
    : { value, trusted: true };
}

function readMarkedPath(): Promise<string | null> {
  return new Promise((resolve) => {
    const shell = ownerShell();
    // In a session of its own the shell cannot take hold of the terminal that Korvel runs in.
    const child = spawn(shell, shellRunArgs(shell, SCRIPT), {
      detached: true,
      stdio: ["ignore", "pipe", "ignore"],
    });
    const finish = () => {
      clearTimeout(timer);
      process.off("exit", stop);
      resolve(null);
    };
    const stop = () => {
      endSession(child.pid);
      child.stdout.destroy();
      finish();
    };
    const timer = setTimeout(stop, PROBE_TIMEOUT_MS);
    // In its own session it would outlive Korvel.
    process.once("exit", stop);
    child.on("error", finish);
    child.on("close", finish);

    let output = "";
    child.stdout.setEncoding("utf8").on("data", (piece) => {
      output += piece;
      const value = extractMarkedPath(output);
      if (value !== null) {
        resolve(value);
        // What a start-up file left running would hold the output open.
        child.stdout.destroy();
      } else if (output.length > MOST_OUTPUT) stop();
    });
  });
}

function endSession(pid: number | undefined): void {
  if (pid === undefined) return;
  try {
    // An interactive shell ignores the gentler signals.
    process.kill(-pid, "SIGKILL");
  } catch {
    // It has ended by itself.
  }
}

function extractMarkedPath(output: string): string | null {
  const start = output.indexOf(PATH_MARKER_START);
  if (start < 0) return null;
  const end = output.indexOf(PATH_MARKER_END, start);
  return end < 0 ? null : output.slice(start + PATH_MARKER_START.length, end).trim() || null;
}
