import type { RunningProcess } from "./running-processes";

type Listed = Pick<RunningProcess, "pid" | "parent">;

/** What runs in the terminals of these shells. Programs whose parent has ended belong to theirs still. */
export function treesOf(shellPids: number[], processes: RunningProcess[]): RunningProcess[] {
  const shells = processes.filter(({ pid }) => shellPids.includes(pid));
  // For a moment a new shell is still in the terminal that Korvel itself was started from.
  const inOwnTerminal = shells.filter(({ pid, group }) => group === pid);
  const terminals = new Set(inOwnTerminal.map(({ terminal }) => terminal));
  terminals.delete(null);
  return withDescendants(
    processes.filter(({ pid, terminal }) => shellPids.includes(pid) || terminals.has(terminal)),
    processes,
  );
}

export function withDescendants<Process extends Listed>(
  roots: Process[],
  processes: Process[],
): Process[] {
  const found = new Set(roots);
  const pids = new Set(roots.map(({ pid }) => pid));
  // A set hands out what is added while it is gone through.
  for (const { pid } of found) {
    for (const child of processes) {
      if (child.parent === pid && !pids.has(child.pid)) {
        pids.add(child.pid);
        found.add(child);
      }
    }
  }
  return [...found];
}
