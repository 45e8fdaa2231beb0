import { runProgram } from "../system/run-program";
import type { InstallerStart } from "./installer-start";

const WINGET_PROBE_TIMEOUT_MS = 15_000;
const WINGET_TIMEOUT_MS = 10 * 60 * 1000;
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
  return (await winget(["--version"], WINGET_PROBE_TIMEOUT_MS)).state === "ok";
}

export async function installGitWithWinget(): Promise<InstallerStart> {
  const outcome = await winget(WINGET_GIT_ARGS, WINGET_TIMEOUT_MS);
  switch (outcome.state) {
    case "ok":
      return { started: true };
    case "missing":
      return WINGET_MISSING;
    case "late":
      return {
        started: false,
        detail: "winget did not finish within 10 minutes, so Korvel stopped it.",
      };
    case "failed":
      return { started: false, detail: wingetFailureDetail(outcome) };
  }
}

type Failure = { code: number | null; signal: string | null; said: string };

/** One line for the owner, or for whoever helps. */
function wingetFailureDetail({ code, signal, said }: Failure): string {
  if (signal !== null) return `winget was stopped (${signal}).`;
  const lastLine = said
    .split(/[\r\n]+/)
    .map((line) => line.trim())
    .findLast((line) => line !== "" && !PROGRESS.test(line));
  if (code === null) return lastLine ?? "";
  const head = `winget exited with code ${code}`;
  return lastLine ? `${head}: ${lastLine}` : head;
}

function winget(args: readonly string[], timeoutMs: number) {
  return runProgram({ name: "winget", args, cwd: process.cwd(), env: process.env, timeoutMs });
}
