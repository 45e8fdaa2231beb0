import { execFile } from "node:child_process";
import { join } from "node:path";
import { promisify } from "node:util";
import { t } from "../../../shared/texts/lookup";
import { hasErrorCode } from "../error-code";
import { hintError } from "../hint-error";
import { type Environment, withPath } from "../system/program-path";
import type { UserPath } from "../system/user-path";
import { nodeExeName } from "./node-exe-name";

const PROBE_TIMEOUT_MS = 5000;

/** What the Node.js in this folder says when asked for its version. */
export function probeNodeIn(binDir: string): Promise<string> {
  return askForVersion(join(binDir, nodeExeName(process.platform)), process.env);
}

/** As `probeNodeIn`, for the one that the owner's own terminals would start. */
export async function probeNodeOnPath(userPath: UserPath): Promise<string> {
  const { value, trusted } = await userPath();
  try {
    return await askForVersion("node", withPath(process.env, value));
  } catch (cause) {
    if (trusted || classifyProbeFailure(cause) !== "missing") throw cause;
    throw hintError(t("main.probe.programsUnreadable"), cause);
  }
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

/** Whether a failure means that the program is not there, or says nothing about that. */
export function classifyProbeFailure(error: unknown): "missing" | "unknown" {
  if (!(error instanceof Error) || ("killed" in error && error.killed)) return "unknown";

  const isMissing =
    hasErrorCode(error, ["ENOENT"]) ||
    ("code" in error && error.code === 127) ||
    /command not found|not recognized as an internal or external command/i.test(error.message);
  return isMissing ? "missing" : "unknown";
}
