/*
 * Runs one program through execFile and resolves with its standard output; it rejects when the
 * program cannot start, fails or overruns its time.
 */
import { execFile } from "node:child_process";
import { promisify } from "node:util";
import type { Environment } from "./program-path";

const PROBE_TIMEOUT_MS = 5000;

type Plan = {
  file: string;
  args: readonly string[];
  windowsVerbatimArguments?: boolean;
  timeout?: number;
};

/** What a program prints that should answer at once. */
export async function probeProgram({ file, args, ...plan }: Plan, env: Environment) {
  // The plan's own timeout replaces the default, but nothing in it can replace what follows the
  // spread.
  const { stdout } = await promisify(execFile)(file, args, {
    timeout: PROBE_TIMEOUT_MS,
    ...plan,
    env,
    killSignal: "SIGKILL",
    windowsHide: true,
  });
  return stdout;
}
