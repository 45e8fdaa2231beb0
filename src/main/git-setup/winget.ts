import { execFile, spawn } from "node:child_process";
import { promisify } from "node:util";
import { hasErrorCode } from "../error-code";
import type { Asked } from "./asked";

const WINGET_PROBE_TIMEOUT_MS = 15_000;
const WINGET_TIMEOUT_MS = 10 * 60 * 1000;
const WINGET_TAIL_CHARS = 4000;
/** Nobody sees a window in which it could ask something. */
const WINGET_GIT_ARGS = [
  "install",
  "--id",
  "Git.Git",
  "-e",
  "--source",
  "winget",
  "--accept-package-agreements",
  "--accept-source-agreements",
  "--disable-interactivity",
];
/** Progress bars, a turning wheel, and sizes such as "3.5 MB / 60 MB". */
const PROGRESS = /[█▒■░]|^[-\\|/]$|\d(?:\.\d+)?\s*[KMG]B\s*\/\s*\d/;

export const WINGET_MISSING = {
  started: false,
  detail: "winget is not on this computer.",
} as const;

/** The installer that Windows brings; older and some managed ones have none. */
export async function hasWinget(): Promise<boolean> {
  const options = { timeout: WINGET_PROBE_TIMEOUT_MS, windowsHide: true };
  return promisify(execFile)("winget", ["--version"], options).then(
    () => true,
    () => false,
  );
}

export function installGitWithWinget(): Promise<Asked> {
  return new Promise((resolve) => {
    const winget = spawn("winget", WINGET_GIT_ARGS, {
      stdio: ["ignore", "pipe", "pipe"],
      windowsHide: true,
    });
    let timedOut = false;
    const timer = setTimeout(() => {
      timedOut = true;
      winget.kill();
    }, WINGET_TIMEOUT_MS);
    let tail = "";
    for (const stream of [winget.stdout, winget.stderr]) {
      // The bars of a whole download would fill any buffer.
      stream.setEncoding("utf8").on("data", (text) => {
        tail = (tail + text).slice(-WINGET_TAIL_CHARS);
      });
    }

    winget.on("error", (cause) => {
      clearTimeout(timer);
      const isMissing = hasErrorCode(cause, ["ENOENT"]);
      resolve(isMissing ? WINGET_MISSING : { started: false, detail: cause.message });
    });
    winget.on("close", (code, signal) => {
      clearTimeout(timer);
      const isDone = code === 0 && !timedOut;
      resolve(
        isDone
          ? { started: true }
          : { started: false, detail: wingetFailureDetail({ code, signal, timedOut, tail }) },
      );
    });
  });
}

type Ending = { code: number | null; signal: string | null; timedOut: boolean; tail: string };

/** One line for the owner, or for whoever helps. */
function wingetFailureDetail({ code, signal, timedOut, tail }: Ending): string {
  if (timedOut) return "winget did not finish within 10 minutes, so Korvel stopped it.";
  if (code === null) return `winget was stopped (${signal ?? "unknown"}).`;
  const lastLine = tail
    .split(/[\r\n]+/)
    .map((line) => line.trim())
    .findLast((line) => line !== "" && !PROGRESS.test(line));
  const head = `winget exited with code ${code}`;
  return lastLine ? `${head}: ${lastLine}` : head;
}
