import { setTimeout as sleep } from "node:timers/promises";
import { describeError } from "../describe-error";
import { killTreeSync } from "../system/kill-tree";
import { codexServers } from "./codex-servers";
import { treesOf, withDescendants } from "./process-trees";
import { type RunningProcess, readRunningProcesses } from "./running-processes";
import type { Terminal } from "./terminal";

/** A development server that ignores all but the last still frees its port within two seconds. */
const STEPS = [
  { signal: "SIGHUP", graceMs: 300 },
  { signal: "SIGTERM", graceMs: 1200 },
  // Nothing withstands it, but a busy computer takes its time.
  { signal: "SIGKILL", graceMs: 5000 },
] as const;
const LOOK_EVERY_MS = 50;
/** In Codex it stops the work at hand, which takes a moment to reach the server. */
const ESCAPE = "\x1b";
const ESCAPE_MS = 1000;

/** Ends the shells of terminals with everything that was started in them. Never fails. */
export async function endProcessTrees(terminals: Pick<Terminal, "pid" | "write">[]): Promise<void> {
  const shellPids = terminals.map(({ pid }) => pid);
  if (process.platform === "win32") {
    for (const pid of shellPids) killTreeSync(pid);
    return;
  }

  let left: RunningProcess[] = [];
  const signalAll = (signal: NodeJS.Signals) => {
    for (const { pid } of left) sendSignal(pid, signal);
  };
  const killAll = () => signalAll("SIGKILL");
  // Korvel may itself have to end before they do.
  process.once("exit", killAll);
  try {
    const running = await readRunningProcesses();
    const ending = treesOf(shellPids, running);
    const { spared, orphans, leavesWork } = await codexServers(ending, running);
    const read = async () => (await readRunningProcesses()).filter(({ pid }) => !spared.has(pid));
    left = [...treesOf(shellPids, await read()), ...withDescendants(orphans, running)];
    if (leavesWork) {
      for (const terminal of terminals) terminal.write(ESCAPE);
      await sleep(ESCAPE_MS);
    }
    for (const { signal, graceMs } of STEPS) {
      signalAll(signal);
      for (const end = Date.now() + graceMs; left.length > 0 && Date.now() < end; ) {
        await sleep(LOOK_EVERY_MS);
        left = stillRunning(left, await read());
      }
    }
  } catch (error) {
    console.error("[korvel] could not list what runs in a terminal", describeError(error));
    for (const pid of shellPids) sendSignal(pid, "SIGHUP");
  } finally {
    process.off("exit", killAll);
  }
}

/**
 * With what they have started meanwhile. The terminal says nothing any more: its name is free for
 * the next one as soon as the shell is gone.
 */
function stillRunning(before: RunningProcess[], now: RunningProcess[]): RunningProcess[] {
  const pids = new Set(before.map(({ pid }) => pid));
  return withDescendants(
    now.filter(({ pid }) => pids.has(pid)),
    now,
  );
}

function sendSignal(pid: number, signal: NodeJS.Signals): void {
  try {
    process.kill(pid, signal);
  } catch {
    // It has ended by itself.
  }
}
