import { pathsOf } from "../system/program-path";

/** A project's own Python environment. */
export const VENV_DIR = ".venv";

export type PythonCommand = { command: string; args: string[] };

/** The commands that may start Python 3, in the order in which to try them. */
export function pythonCandidates(platform: string): PythonCommand[] {
  const python3 = { command: "python3", args: [] };
  if (platform !== "win32") return [python3];
  return [{ command: "py", args: ["-3"] }, { command: "python", args: [] }, python3];
}

type VenvPaths = { dir: string; bin: string; python: string; pip: string };

/** The places of a project's own Python environment. */
export function venvPaths(folder: string, platform: string): VenvPaths {
  const { join } = pathsOf(platform);
  const [programs, ending] = platform === "win32" ? ["Scripts", ".exe"] : ["bin", ""];
  const dir = join(folder, VENV_DIR);
  const bin = join(dir, programs);
  return { dir, bin, python: join(bin, `python${ending}`), pip: join(bin, `pip${ending}`) };
}
