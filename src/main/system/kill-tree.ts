import { execFileSync } from "node:child_process";
import { treeKillCommand } from "./process-tree";

const TIMEOUT_MS = 10_000;

/** Ends a process with all its children on Windows; elsewhere it does nothing. */
export function killTreeSync(pid: number | undefined): void {
  const command = treeKillCommand(process.platform, pid, process.env);
  if (!command) return;
  try {
    execFileSync(command.file, command.args, {
      stdio: "ignore",
      timeout: TIMEOUT_MS,
      windowsHide: true,
    });
  } catch {
    // The process may have ended by itself a moment ago.
  }
}
