import { type ChildProcess, spawn } from "node:child_process";
import { once } from "node:events";
import { existsSync } from "node:fs";
import type { Readable } from "node:stream";
import { hasErrorCode } from "../error-code";
import { messageOf } from "../message-of";
import { killTreeSync } from "./kill-tree";
import { type Environment, searchPathOf } from "./program-path";
import { spawnPlanFor } from "./spawn-plan";

type ProgramOutcome =
  | { state: "ok"; stdout: string }
  /** The environment's path does not lead to it. */
  | { state: "missing" }
  /** `said` is what it printed about that, if anything. */
  | { state: "failed"; said: string; code: number | null; signal: string | null }
  /** It took too long, and was ended. */
  | { state: "late"; said: string };

type Program = { name: string; args: readonly string[]; cwd: string; env: Environment };

/** Runs one of the owner's programs to its end. One that takes too long ends with all it has started. */
export async function runProgram(
  program: Program & { timeoutMs: number },
): Promise<ProgramOutcome> {
  const { child, end } = startProgram(program);
  const [stdout, stderr] = [saidOn(child.stdout), saidOn(child.stderr)];
  let isLate = false;
  const timer = setTimeout(() => {
    isLate = true;
    end();
  }, program.timeoutMs);
  try {
    const [code, signal] = await once(child, "close");
    if (code === 0) return { state: "ok", stdout: stdout() };
    const said = stderr().trim() || stdout().trim();
    if (isLate) return { state: "late", said };
    return { state: "failed", said, code, signal };
  } catch (cause) {
    if (isMissing(cause, program)) return { state: "missing" };
    return { state: "failed", said: messageOf(cause), code: null, signal: null };
  } finally {
    clearTimeout(timer);
  }
}

function saidOn(output: Readable): () => string {
  let said = "";
  output.setEncoding("utf8").on("data", (piece: string) => {
    said += piece;
  });
  return () => said;
}

/** Starts one of the owner's programs. `end` ends it with all it has started, as Korvel's own end does. */
export function startProgram({ name, args, cwd, env }: Program) {
  const { platform } = process;
  const { file, ...plan } = spawnPlanFor(name, args, {
    platform,
    path: searchPathOf(env),
    exists: existsSync,
    pathext: env.PATHEXT,
    comspec: env.ComSpec,
  });
  const child = spawn(file, plan.args, {
    cwd,
    env: { ...env },
    stdio: ["ignore", "pipe", "pipe"],
    windowsHide: true,
    windowsVerbatimArguments: plan.windowsVerbatimArguments,
    // A group of its own can be ended as a whole.
    detached: platform !== "win32",
  });
  const end = () => endWithChildren(child);
  process.once("exit", end);
  child.once("close", () => process.off("exit", end));
  return { child, end };
}

/** Whether a program could not start because the path does not lead to it. */
export function isMissing(cause: unknown, { cwd }: Pick<Program, "cwd">): boolean {
  // A working folder that is gone fails in the same way.
  return hasErrorCode(cause, ["ENOENT"]) && existsSync(cwd);
}

function endWithChildren(child: ChildProcess): void {
  killTreeSync(child.pid);
  try {
    if (process.platform !== "win32" && child.pid) process.kill(-child.pid, "SIGKILL");
  } catch {
    // It has ended by itself.
  }
  // What has left its group would hold them open.
  child.stdout?.destroy();
  child.stderr?.destroy();
}
