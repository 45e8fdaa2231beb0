import type { Environment } from "./program-path";
import { systemTaskkill } from "./windows-folders";

/** The program that ends a process with all its children; null where signals do that. */
export function treeKillCommand(
  platform: string,
  pid: number | undefined,
  env: Environment,
): { file: string; args: string[] } | null {
  if (platform !== "win32" || pid === undefined || !Number.isInteger(pid) || pid <= 0) return null;
  return { file: systemTaskkill(env), args: ["/pid", String(pid), "/t", "/f"] };
}
