/*
 * Builds full paths to what Windows itself brings along, from the environment given and with
 * Windows' rules on any system. Nothing here checks that the file exists.
 */
import { win32 } from "node:path";
import type { Environment } from "./program-path";

/**
 * An empty variable falls back to the usual folder just as an unset one does.
 */
export function programFiles(env: Environment): string {
  return env.ProgramFiles || "C:\\Program Files";
}

export function systemTar(env: Environment): string {
  return systemProgram(env, "tar.exe");
}

export function systemTaskkill(env: Environment): string {
  return systemProgram(env, "taskkill.exe");
}

export function systemReg(env: Environment): string {
  return systemProgram(env, "reg.exe");
}

export function systemPowerShell(env: Environment): string {
  return systemProgram(env, "WindowsPowerShell\\v1.0\\powershell.exe");
}

export function systemCommandLine(env: Environment): string {
  return systemProgram(env, "cmd.exe");
}

export function systemVisualCpp(env: Environment): string {
  return systemProgram(env, "vcruntime140.dll");
}

/** By its full path: a program of the same name may come first on the owner's. */
function systemProgram(env: Environment, name: string): string {
  // A plain object must spell SystemRoot exactly so; only process.env itself ignores case on
  // Windows.
  return win32.join(env.SystemRoot || "C:\\Windows", "System32", name);
}
