import { execFile } from "node:child_process";
import { readdirSync, readFileSync } from "node:fs";
import { basename } from "node:path";
import { promisify } from "node:util";

const TIMEOUT_MS = 5000;

export type RunningProcess = {
  pid: number;
  parent: number;
  group: number;
  /** Stands for the controlling terminal: the same text for all processes in it. */
  terminal: string | null;
  /** The process group in front of that terminal, which reads its keys. */
  frontGroup: number;
  name: string;
};

/** Leaves out those that have ended and only wait for their parent to notice. Not for Windows. */
export async function readRunningProcesses(): Promise<RunningProcess[]> {
  // A small Linux system may have no program that lists processes.
  if (process.platform === "linux") return readProcFolder();

  const columns = "pid=,ppid=,pgid=,tty=,tpgid=,stat=,comm=";
  const { stdout } = await promisify(execFile)("ps", ["-axo", columns], { timeout: TIMEOUT_MS });
  return stdout.split("\n").flatMap(parseListedProcess);
}

/** The words with which each of these was started. Not for Windows. */
export async function commandLinesOf(pids: number[]): Promise<string[][]> {
  if (pids.length === 0) return [];
  if (process.platform === "linux") {
    return pids.flatMap((pid) => {
      try {
        return [readFileSync(`/proc/${pid}/cmdline`, "utf8").split("\0")];
      } catch {
        return [];
      }
    });
  }
  const args = ["-o", "command=", "-p", pids.join()];
  const { stdout } = await promisify(execFile)("ps", args, { timeout: TIMEOUT_MS });
  return stdout.split("\n").map((line) => line.trim().split(/\s+/));
}

export function parseListedProcess(line: string): RunningProcess[] {
  const [pid, parent, group, terminal, frontGroup, state, ...name] = line.trim().split(/\s+/);
  if (!terminal || state === undefined || state.startsWith("Z")) return [];
  return [
    {
      pid: Number(pid),
      parent: Number(parent),
      group: Number(group),
      terminal: /^[?-]/.test(terminal) ? null : terminal,
      frontGroup: Number(frontGroup),
      name: basename(name.join(" ")),
    },
  ];
}

function readProcFolder(): RunningProcess[] {
  const pids = readdirSync("/proc").filter((name) => /^\d+$/.test(name));
  return pids.flatMap((pid) => {
    try {
      return parseProcStat(readFileSync(`/proc/${pid}/stat`, "utf8"));
    } catch {
      // It has ended since the folder was read.
      return [];
    }
  });
}

function parseProcStat(stat: string): RunningProcess[] {
  // The name stands in brackets and may hold any character.
  const nameEnd = stat.lastIndexOf(")");
  const fields = stat.slice(nameEnd + 2).split(" ");
  const [state, parent, group, , terminal, frontGroup] = fields;
  // Until the last of its threads has ended, its ports stay open.
  if (state === "Z" && Number(fields[17]) <= 1) return [];
  return [
    {
      pid: Number.parseInt(stat, 10),
      parent: Number(parent),
      group: Number(group),
      terminal: !terminal || terminal === "0" ? null : terminal,
      frontGroup: Number(frontGroup),
      name: stat.slice(stat.indexOf("(") + 1, nameEnd),
    },
  ];
}
