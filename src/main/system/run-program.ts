import { type ChildProcess, spawn } from "node:child_process";
import { once } from "node:events";
import { existsSync } from "node:fs";
import { text } from "node:stream/consumers";
import { hasErrorCode } from "../error-code";
import { messageOf } from "../message-of";
import { killTreeSync } from "./kill-tree";
import { type Environment, searchPathOf } from "./program-path";
import { spawnPlanFor } from "./spawn-plan";

export type ProgramOutcome =
  | { state: "ok"; stdout: string }
  /** The environment's path does not lead to it. */
  | { state: "missing" }
  /** `said` is what it printed about that, if anything. */
  | { state: "failed"; said: string };

type Program = {
  name: string;
  args: readonly string[];
  cwd: string;
  env: Environment;
  timeoutMs: number;
};

/** Runs one of the owner's programs to its end. One that takes too long ends with all it has started. */
export async function runProgram(program: Program): Promise<ProgramOutcome> {
  const { name, args, cwd, env, timeoutMs } = program;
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
  const timer = setTimeout(end, timeoutMs);
  // Nobody would end it after Korvel.
  process.once("exit", end);
  try {
    const [[code], stdout, stderr] = await Promise.all([
      once(child, "close"),
      text(child.stdout),
      text(child.stderr),
    ]);
    if (code === 0) return { state: "ok", stdout };
    return { state: "failed", said: stderr.trim() || stdout.trim() };
  } catch (cause) {
    // A working folder that is gone fails in the same way.
    const isMissing = hasErrorCode(cause, ["ENOENT"]) && existsSync(cwd);
    return isMissing ? { state: "missing" } : { state: "failed", said: messageOf(cause) };
  } finally {
    clearTimeout(timer);
    process.off("exit", end);
  }
}

function endWithChildren(child: ChildProcess): void {
  killTreeSync(child.pid);
  try {
    if (process.platform !== "win32" && child.pid) process.kill(-child.pid, "SIGKILL");
  } catch {
    // It has ended by itself.
  }
}
