import { execFile } from "node:child_process";
import { existsSync } from "node:fs";
import { win32 } from "node:path";
import { promisify } from "node:util";
import { absolutePlaces, type Environment, pathKey, searchPathOf } from "./program-path";
import { programFiles, systemCommandLine, systemReg } from "./windows-folders";

const PROBE_TIMEOUT_MS = 5000;
const MACHINE_ENV_KEY = "HKLM\\SYSTEM\\CurrentControlSet\\Control\\Session Manager\\Environment";
const USER_ENV_KEY = "HKCU\\Environment";

/**
 * Puts onto the search paths what was installed since Korvel started: Windows tells only programs
 * that start later. Elsewhere it does nothing.
 */
export async function refreshWindowsPath(
  environments: Record<string, string | undefined>[],
): Promise<void> {
  if (process.platform !== "win32") return;

  const stored = await Promise.all([MACHINE_ENV_KEY, USER_ENV_KEY].map(readStoredPath));
  const gitPrograms = win32.join(programFiles(process.env), "Git", "cmd");
  const path = mergeWindowsPath(
    [...stored, searchPathOf(process.env)],
    existsSync(gitPrograms) ? gitPrograms : "",
  );
  const places = absolutePlaces(path, "win32");
  for (const environment of environments) environment[pathKey(environment)] = places;
}

async function readStoredPath(key: string): Promise<string> {
  // The registry's program prints in the code page of its console, and each language has another one.
  const command = `chcp 65001 >nul & "${systemReg(process.env)}" query "${key}" /v Path`;
  try {
    const { stdout } = await promisify(execFile)(
      systemCommandLine(process.env),
      ["/d", "/s", "/c", `"${command}"`],
      { timeout: PROBE_TIMEOUT_MS, windowsHide: true, windowsVerbatimArguments: true },
    );
    return expandWindowsVars(parseRegPath(stdout), process.env);
  } catch {
    return "";
  }
}

/** The value in what the registry's own program prints. */
export function parseRegPath(output: string): string {
  return /^\s*Path\s+REG_(?:EXPAND_)?SZ\s+(.*?)\s*$/im.exec(output)?.[1] ?? "";
}

export function expandWindowsVars(value: string, env: Environment): string {
  return value.replace(/%([^%]+)%/g, (written, name) => {
    const key = Object.keys(env).find((other) => other.toLowerCase() === name.toLowerCase());
    return (key && env[key]) ?? written;
  });
}

/** Each folder once, as it is first written. */
export function mergeWindowsPath(parts: readonly string[], extra: string): string {
  const folders = new Map<string, string>();
  for (const folder of [...parts, extra].join(";").split(";")) {
    const written = folder.trim();
    const same = written.toLowerCase().replace(/\\+$/, "");
    if (written && !folders.has(same)) folders.set(same, written);
  }
  return [...folders.values()].join(";");
}
