import { basename } from "node:path";
import { setTimeout as sleep } from "node:timers/promises";
import { describeError } from "../describe-error";
import { killTreeSync } from "../system/kill-tree";
import { treesOf, withDescendants } from "./process-trees";
import { commandLinesOf, type RunningProcess, readRunningProcesses } from "./running-processes";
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

/** Servers whose terminal has been closed. Any others belong to somebody outside Korvel. */
const outliving = new Set<number>();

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
 * Codex has one server work for all its sessions, as a child of whichever came first. It stays while
 * another session needs it, and ends with the last one. Until then it would also go on with what the
 * ending sessions have asked for.
 */
async function codexServers(ending: RunningProcess[], running: RunningProcess[]) {
  const servers: RunningProcess[] = [];
  const sessions: RunningProcess[] = [];
  for (const codex of running.filter(({ name }) => name === "codex")) {
    const [words = []] = await commandLinesOf([codex.pid]);
    // What it runs for the assistant goes through the same program, as "codex-linux-sandbox".
    const isHelper = basename(words[0] ?? "").startsWith("codex-");
    if (words.includes("app-server")) servers.push(codex);
    else if (!isHelper && !words.includes("--no-daemon")) sessions.push(codex);
  }
  if (sessions.every((session) => ending.includes(session))) {
    const orphans = servers.filter(({ pid }) => outliving.has(pid));
    return { spared: new Set(), orphans, leavesWork: false };
  }
  for (const server of servers) if (ending.includes(server)) outliving.add(server.pid);
  const leavesWork = sessions.some((session) => ending.includes(session));
  return { spared: new Set(servers.map(({ pid }) => pid)), orphans: [], leavesWork };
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
