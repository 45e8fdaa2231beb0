import { execFile } from "node:child_process";
import { readdirSync, readFileSync, readlinkSync, realpathSync } from "node:fs";
import { sep } from "node:path";
import { promisify } from "node:util";
import { treesOf, withDescendants } from "../pty/process-trees";
import { readRunningProcesses } from "../pty/running-processes";
import { systemPowerShell } from "../system/windows-folders";
import { isPortInUse } from "./is-port-in-use";

/** How long an answer holds while the port goes on answering. Outside Linux it takes programs to ask. */
const HOLDS_MS = 30_000;
/** The project's app may come right after the program that was in its way. */
const ANOTHERS_HOLDS_MS = 3000;
const TIMEOUT_MS = 10_000;

/** "unknown" stands for what the system doesn't tell, such as the programs of other accounts. */
export type Whose = "the project's" | "another's" | "unknown";

export type Project = {
  folder: string;
  /** What runs in its terminals. */
  shellPids: number[];
};

/** Tells whose program answers at a port; null while none does. Never fails. */
export type WhoseListener = (port: number) => Promise<Whose | null>;

/** A program is the project's when it runs in one of its terminals, or works in its folder. */
export function createWhoseListener(project: () => Project): WhoseListener {
  const known = new Map<number, { whose: Whose; until: number }>();

  return async function whoseAt(port) {
    if (!(await isPortInUse(port))) {
      known.delete(port);
      return null;
    }
    const before = known.get(port);
    if (before && performance.now() < before.until) return before.whose;
    const whose = await ask(port, project()).catch(() => "unknown" as const);
    const holds = whose === "another's" ? ANOTHERS_HOLDS_MS : HOLDS_MS;
    known.set(port, { whose, until: performance.now() + holds });
    return whose;
  };
}

async function ask(port: number, { folder, shellPids }: Project): Promise<Whose> {
  switch (process.platform) {
    case "linux":
      return askLinux(port, { folder: realPathOf(folder), shellPids });
    case "win32":
      return askWindows(port, shellPids);
    default:
      return askUnix(port, { folder: realPathOf(folder), shellPids });
  }
}

/** In a folder that is gone works no program either. */
function realPathOf(folder: string): string {
  try {
    return realpathSync(folder);
  } catch {
    return folder;
  }
}

/** A port may have several listeners, each at an address of its own, and any of them may answer. */
async function askLinux(port: number, { folder, shellPids }: Project): Promise<Whose> {
  const listeners = ["tcp", "tcp6"].flatMap((table) => listenersIn(table, port));
  if (listeners.length === 0) return "unknown";

  const processes = await readRunningProcesses();
  const inTerminals = new Set(treesOf(shellPids, processes).map(({ pid }) => pid));
  const theirs = processes.filter(
    ({ pid }) => inTerminals.has(pid) || isInside(folder, linkOf(`/proc/${pid}/cwd`)),
  );
  const sockets = new Set(theirs.flatMap(({ pid }) => socketsOf(pid)));
  if (listeners.every(({ socket }) => sockets.has(socket))) return "the project's";
  return listeners.every(({ user }) => user === process.getuid?.()) ? "another's" : "unknown";
}

function listenersIn(table: string, port: number): { socket: string; user: number }[] {
  const [, ...lines] = readIfThere(`/proc/net/${table}`).trim().split("\n");
  return lines.flatMap((line) => {
    const [, local, , state, , , , user, , inode] = line.trim().split(/\s+/);
    const isListening = state === "0A" && Number.parseInt(local?.split(":")[1] ?? "", 16) === port;
    return isListening ? [{ socket: `socket:[${inode}]`, user: Number(user) }] : [];
  });
}

function readIfThere(path: string): string {
  try {
    return readFileSync(path, "utf8");
  } catch {
    // A computer may do without the newer kind of addresses.
    return "";
  }
}

function socketsOf(pid: number): string[] {
  const folder = `/proc/${pid}/fd`;
  try {
    return readdirSync(folder).flatMap((handle) => linkOf(`${folder}/${handle}`) ?? []);
  } catch {
    return [];
  }
}

function linkOf(path: string): string | null {
  try {
    return readlinkSync(path);
  } catch {
    return null;
  }
}

export async function askUnix(port: number, { folder, shellPids }: Project): Promise<Whose> {
  const listeners = await lsof(["-nP", `-iTCP:${port}`, "-sTCP:LISTEN", "-Fp"], "p");
  if (listeners.length === 0) return "unknown";

  const inTerminals = treesOf(shellPids, await readRunningProcesses()).map(({ pid }) => pid);
  const others = listeners.filter((pid) => !inTerminals.includes(Number(pid)));
  if (others.length === 0) return "the project's";
  const folders = await lsof(["-a", "-d", "cwd", "-p", others.join(), "-Fn"], "n");
  if (folders.length < others.length) return "unknown";
  return folders.every((path) => isInside(folder, path)) ? "the project's" : "another's";
}

/** The values of one field, whose letter each of its lines begins with. */
async function lsof(args: string[], field: string): Promise<string[]> {
  const path = [process.env.PATH, "/usr/sbin"].join(":");
  const options = { timeout: TIMEOUT_MS, env: { ...process.env, PATH: path } };
  // It fails when there is nothing to list.
  const { stdout } = await promisify(execFile)("lsof", args, options).catch(() => ({ stdout: "" }));
  const lines = stdout.split("\n").filter((line) => line.startsWith(field));
  return lines.map((line) => line.slice(field.length));
}

/** Windows tells who has started a program, and not where it works. */
async function askWindows(port: number, shellPids: number[]): Promise<Whose> {
  const script = [
    `(Get-NetTCPConnection -State Listen -LocalPort ${port}).OwningProcess -join ' '`,
    'Get-CimInstance Win32_Process | % { "$($_.ProcessId) $($_.ParentProcessId)" }',
  ].join("; ");
  const { stdout } = await promisify(execFile)(
    systemPowerShell(process.env),
    ["-NoProfile", "-NonInteractive", "-Command", script],
    { timeout: TIMEOUT_MS, windowsHide: true },
  );
  const [listeners = [], ...listed] = stdout
    .trim()
    .split(/\r?\n/)
    .map((line) => line.trim().split(" ").map(Number));
  const processes = listed.map(([pid = 0, parent = 0]) => ({ pid, parent }));
  const shells = processes.filter(({ pid }) => shellPids.includes(pid));
  const inTerminals = withDescendants(shells, processes).map(({ pid }) => pid);
  const areTheirs = listeners.every((pid) => inTerminals.includes(pid));
  return areTheirs && listeners.length > 0 ? "the project's" : "unknown";
}

function isInside(folder: string, path: string | null): boolean {
  return path === folder || path?.startsWith(folder + sep) === true;
}
