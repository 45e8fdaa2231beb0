import { existsSync } from "node:fs";
import { probeProgram } from "../system/probe-program";
import { withPath } from "../system/program-path";
import { spawnPlanFor } from "../system/spawn-plan";
import type { UserPath } from "../system/user-path";
import { type PythonCommand, pythonCandidates } from "./python-places";

/** Long, since a busy computer would pass for one without Python. */
const TIMEOUT_MS = 30_000;

export type Python = {
  /** As it tells it itself, such as "Python 3.12.1". */
  version: string;
  launcher: PythonCommand;
};

/** The Python 3 that the owner's own terminals start; null when none answers. */
export async function findPython(userPath: UserPath, platform: string): Promise<Python | null> {
  const { value: path } = await userPath();
  const search = { platform, path, exists: existsSync, pathext: process.env.PATHEXT };
  for (const launcher of pythonCandidates(platform)) {
    const plan = spawnPlanFor(launcher.command, [...launcher.args, "--version"], search);
    const env = withPath(process.env, path);
    const output = await probeProgram({ ...plan, timeout: TIMEOUT_MS }, env).catch(() => "");
    const [version = ""] = output.trim().split(/\r?\n/);
    if (/\d\.\d/.test(version)) return { version, launcher };
  }
  return null;
}
