import { execFile } from "node:child_process";
import { join } from "node:path";
import { promisify } from "node:util";
import { probeOnPath } from "../system/probe-on-path";
import { type Environment, withPath } from "../system/program-path";
import type { UserPath } from "../system/user-path";
import { nodeExeName } from "./node-exe-name";

const PROBE_TIMEOUT_MS = 5000;

/** What the Node.js in this folder says when asked for its version. */
export function probeNodeIn(binDir: string): Promise<string> {
  return askForVersion(join(binDir, nodeExeName(process.platform)), process.env);
}

/** As `probeNodeIn`, for the one that the owner's own terminals would start. */
export function probeNodeOnPath(userPath: UserPath): Promise<string> {
  return probeOnPath(userPath, (path) => askForVersion("node", withPath(process.env, path)));
}

async function askForVersion(program: string, env: Environment): Promise<string> {
  const { stdout } = await promisify(execFile)(program, ["--version"], {
    env,
    timeout: PROBE_TIMEOUT_MS,
    killSignal: "SIGKILL",
    windowsHide: true,
  });
  return stdout;
}
