import { setTimeout as sleep } from "node:timers/promises";
import { describeError } from "../describe-error";
import { killTreeSync } from "../system/kill-tree";
import { treesOf, withDescendants } from "./process-trees";
import { commandLinesOf, type RunningProcess, readRunningProcesses } from "./running-processes";

/** A development server that ignores all but the last still frees its port within two seconds. */
const STEPS = [
  { signal: "SIGHUP", graceMs: 300 },
  { signal: "SIGTERM", graceMs: 1200 },
  // Nothing withstands it, but a busy computer takes its time.
  { signal: "SIGKILL", graceMs: 5000 },
] as const;
const LOOK_EVERY_MS = 50;

/** Servers whose terminal has been closed. Any others belong to somebody outside Korvel. */
const outliving = new Set<number>();

/** Ends the shells of terminals with everything that was started in them. Never fails. */
export async function endProcessTrees(shellPids: number[]): Promise<void> {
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
    const { spared, orphans } = await codexServers(treesOf(shellPids, running), running);
    const read = async () => (await readRunningProcesses()).filter(({ pid }) => !spared.has(pid));
    left = [...treesOf(shellPids, await read()), ...withDescendants(orphans, running)];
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
 * Codex has one server work for all its sessions, as a child of whichever came first. It stays while
 * another session needs it, with what it has started, and ends with the last one.
 */
async function codexServers(ending: RunningProcess[], running: RunningProcess[]) {
  const servers: RunningProcess[] = [];
  let isNeeded = false;
  for (const codex of running.filter(({ name }) => name === "codex")) {
    const [words = []] = await commandLinesOf([codex.pid]);
    if (words.includes("app-server")) servers.push(codex);
    else if (!ending.includes(codex) && !words.includes("--no-daemon")) isNeeded = true;
  }
  if (!isNeeded) {
    return { spared: new Set(), orphans: servers.filter(({ pid }) => outliving.has(pid)) };
  }
  for (const server of servers) if (ending.includes(server)) outliving.add(server.pid);
  return { spared: new Set(servers.map(({ pid }) => pid)), orphans: [] };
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
