import { existsSync } from "node:fs";
import { win32 } from "node:path";
import type { Surroundings } from "./program-path";
import { programFiles } from "./windows-folders";

const POWERSHELL_ARGS = ["-NoLogo", "-ExecutionPolicy", "Bypass"];

/** The shell that the owner's terminals and commands run in. */
export function ownerShell(): string {
  return defaultShell({ platform: process.platform, env: process.env, exists: existsSync });
}

export function defaultShell({ platform, env, exists }: Surroundings): string {
  if (platform !== "win32") return env.SHELL || "/bin/bash";
  const powerShell7 = win32.join(programFiles(env), "PowerShell", "7", "pwsh.exe");
  return exists(powerShell7) ? powerShell7 : "powershell.exe";
}

/** What a terminal starts its shell with. */
export function terminalArgs(shell: string, platform: string): string[] {
  return platform === "win32" && isPowerShell(shell) ? [...POWERSHELL_ARGS] : [];
}

/** What makes the shell run one command line, with the owner's own settings and path, and end. */
export function shellRunArgs(
  shell: string,
  command: string,
  platform: string = process.platform,
): string[] {
  if (platform !== "win32") return ["-lic", command];
  return isPowerShell(shell)
    ? [...POWERSHELL_ARGS, "-Command", command]
    : ["/d", "/s", "/c", command];
}

export function isPowerShell(shell: string): boolean {
  return /powershell|pwsh/i.test(shell);
}
