import { spawn } from "node:child_process";

/** Starts the application as this one was started. It waits for the lock of this one, which is about to end. */
export function startAnother(): void {
  const args = [...process.execArgv, ...process.argv.slice(1)];
  spawn(process.execPath, args, { detached: true, stdio: "ignore" }).unref();
}
